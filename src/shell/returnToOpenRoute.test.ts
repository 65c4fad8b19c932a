import { CommonActions, StackActions, StackRouter } from '@react-navigation/native'
import { returnToOpenRoute } from './returnToOpenRoute'

const original = StackRouter({})
const router = { ...original, ...returnToOpenRoute(original) }
const options = {
  routeNames: ['Home', 'Payment', 'PaymentGatewayWebview', 'Browser', 'Login', 'DiningMainScreen'],
  routeParamList: {},
  routeGetIdList: {},
}
const state = router.getRehydratedState(
  {
    routes: [
      { name: 'Home' },
      { name: 'Payment', params: { price: 5 } },
      { name: 'Browser', params: { webUrl: 'a', hideNavHeader: true } },
      { name: 'Login' },
    ],
  },
  options,
)

function openAfter(action: CommonActions.Action) {
  const next = router.getStateForAction(state, action, options)
  return next?.routes.map(({ name, params }) => ({ name, params }))
}

test.each([
  ['Home', undefined, [{ name: 'Home' }]],
  [
    'Payment',
    { result: 1 },
    [{ name: 'Home' }, { name: 'Payment', params: { price: 5, result: 1 } }],
  ],
  [
    'Browser',
    { webUrl: 'b' },
    [
      { name: 'Home' },
      { name: 'Payment', params: { price: 5 } },
      { name: 'Browser', params: { webUrl: 'b' } },
    ],
  ],
])('a second call for %s closes what lies over it', (name, params, routes) => {
  expect(openAfter(CommonActions.navigate(name, params))).toEqual(routes)
})

test('a link leaves nothing of what the page was opened with before', () => {
  const link = CommonActions.navigate('Payment', { result: 1 }, { merge: false })
  expect(openAfter(link)).toEqual([{ name: 'Home' }, { name: 'Payment', params: { result: 1 } }])
})

test('a second payment gets a page of its own', () => {
  const open = (webUrl: string) => CommonActions.navigate('PaymentGatewayWebview', { webUrl })
  const routes = [{ name: 'PaymentGatewayWebview', params: { webUrl: 'a' } }, { name: 'Payment' }]
  const paid = router.getRehydratedState({ routes }, options)
  const next = router.getStateForAction(paid, open('b'), options)
  expect(next?.routes).toMatchObject([
    ...routes,
    { name: 'PaymentGatewayWebview', params: { webUrl: 'b' } },
  ])
})

test('a login that a page asks for comes over it, and an open one stays as it was asked for', () => {
  const after = (...routes: { name: string; params?: object }[]) =>
    router.getStateForAction(
      router.getRehydratedState({ routes }, options),
      CommonActions.navigate('Login'),
      options,
    )?.routes
  const form = { name: 'Login', params: { nextRoute: 'Payment' } }
  expect(after(form, { name: 'Payment' })).toMatchObject([
    form,
    { name: 'Payment' },
    { name: 'Login' },
  ])
  expect(after({ name: 'Home' }, form)).toMatchObject([{ name: 'Home' }, form])
})

test('a hub that takes the place of a page is the only one', () => {
  const names = ['Home', 'DiningMainScreen', 'Login']
  const open = router.getRehydratedState({ routes: names.map(name => ({ name })) }, options)
  const next = router.getStateForAction(open, StackActions.replace('DiningMainScreen'), options)
  expect(next).toMatchObject({ index: 1, routes: [{ name: 'Home' }, { name: 'DiningMainScreen' }] })
  expect(next?.routes[1]?.key).not.toBe(open.routes[1]?.key)
})
