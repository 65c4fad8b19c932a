import { NavigationService, type ScreenProps } from '@/core/navigation'
import { type AppState, setStore } from '@/core/state'
import { getStorage, setStorageText } from '@/core/storage'
import { storageKeys } from '@/core/storageKeys'
import type { LoginParams } from './loginParams'
import { redirectAfterLogin } from './loginRedirect'

jest.mock('@/core/buildSettings', () => ({
  buildSettings: { VESK_URL: 'https://cinema.example/' },
}))
jest.mock('@/platform/push', () => ({
  push: { getToken: () => Promise.resolve('push-1'), onToken: () => {} },
}))

const state = {
  loginInfo: { login: { content: 'token' } },
  memberProfile: { memberProfile: { content: { memberId: '7' } } },
  verifyToken: { verifyToken: 'verify' },
}

/** Where the member ends: each way to open a route as a word and the route's name. */
async function redirect(params: LoginParams) {
  const steps: unknown[] = []
  const take = ({ type, payload = {} }: { type: string; payload?: object }) => {
    const { name, params: given, routes } = payload as Record<string, never>
    steps.push([type, name ?? routes, given].filter(part => part !== undefined))
  }
  const navigation = {
    dispatch: take,
    goBack: () => steps.push(['GO_BACK']),
    getState: () => ({ routeNames: ['More', 'Login', 'Browser', 'MyQRCodeScreen'] }),
  }
  NavigationService.setTopLevelNavigator({ dispatch: take })
  await redirectAfterLogin(params, navigation as unknown as ScreenProps<'Login'>['navigation'])
  return steps
}

const reset = ['RESET', [{ name: 'RootStack' }]]
const home = [reset, ['NAVIGATE', 'Home']]

beforeEach(() => {
  const getState = () => state as unknown as AppState
  setStore({ getState, dispatch: jest.fn(), subscribe: jest.fn() })
})

test.each<{ params: LoginParams; steps: unknown[] }>([
  { params: {}, steps: home },
  { params: { redirectUrl: '/' }, steps: home },
  { params: { redirectUrl: '', nextRouteToReplace: 'More' }, steps: [reset, ['NAVIGATE', 'More']] },
  {
    params: { nextRoute: 'Browser', nextRouteToReplace: 'More' },
    steps: [['NAVIGATE', 'Browser']],
  },
  {
    params: { nextRouteToReplace: 'MyQRCodeScreen', nextRouteParams: { a: 1 } },
    steps: [['REPLACE', 'MyQRCodeScreen', { a: 1 }]],
  },
  {
    params: {
      nextRouteToReplace: 'MyQRCodeScreen',
      nextRouteParamsCallback: () => Promise.resolve({ a: 2 }),
    },
    steps: [['REPLACE', 'MyQRCodeScreen', { a: 2 }]],
  },
  {
    params: {
      nextRouteToReplace: 'MyQRCodeScreen',
      nextRouteParamsCallback: () => Promise.reject(new Error('offline')),
    },
    steps: [],
  },
  {
    params: { nextRouteToReplace: 'CashDollar' },
    steps: [['GO_BACK'], ['NAVIGATE', 'CashDollar']],
  },
])('follows $params', async ({ params, steps }) => {
  expect(await redirect(params)).toEqual(steps)
})

test('a stored route wins, once', async () => {
  await setStorageText(storageKeys.REDIRECT_TO, 'Inbox')
  expect(await redirect({ nextRouteToReplace: 'More' })).toEqual([['NAVIGATE', 'Inbox']])
  expect(await getStorage(storageKeys.REDIRECT_TO)).toBeNull()
})

test('a page of the cinema takes the place of the login, and learns who the member is', async () => {
  const steps = await redirect({ redirectUrl: '/https://cinema.example/me?tab=2' })
  const anyAddress = expect.any(String) as string
  expect(steps).toEqual([['REPLACE', 'Browser', { title: 'Vesk', webUrl: anyAddress }]])
  const [[, , { webUrl }]] = steps as [[string, string, { webUrl: string }]]
  expect(Object.fromEntries(new URL(webUrl).searchParams)).toMatchObject({
    tab: '2',
    vid: '7',
    membertoken: 'token',
    verifytoken: 'verify',
    did: 'push-1',
    lang: 'EN',
  })
})

test.each([
  'https://other.example/x',
  'http://cinema.example/x',
  'https://cinema.example.other.example/x',
  'https://cinema.example@other.example/x',
  'javascript:alert(1)//https://cinema.example/',
  '/other.example/x',
])('%s learns nothing', async page => {
  expect(await redirect({ redirectUrl: `/${page}` })).toEqual(home)
})
