import { setStorageForItem, setStorageText } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { startTestStore } from '@/core/testStore'
import { checkLogin } from './checkLogin'

const login = { status: 'S000', message: '', content: 'token' }

test.each([
  {
    example: 'a finished login of an earlier run goes on',
    isFirstLogin: false,
    actions: ['MEMBER_PROFILE_REQUEST'],
    isLoggedIn: true,
  },
  {
    example: 'an unfinished first login of an earlier run ends',
    isFirstLogin: true,
    actions: ['INBOX_LOGOUT_REQUEST', 'LOGIN_DATA_CLEAR', 'MEMBER_PROFILE_CLEAR'],
    isLoggedIn: false,
  },
  {
    example: 'a first login of this run is left to its form',
    isFirstLogin: true,
    login,
    actions: [],
    isLoggedIn: true,
  },
])('$example', async ({ isFirstLogin, login = null, actions, isLoggedIn }) => {
  await setStorageText(storageKeys.API_TOKEN, 'token')
  await setStorageForItem(storageKeys.IS_FIRST_LOGIN, isFirstLogin)
  const { dispatched } = startTestStore(
    {},
    { loginInfo: { login }, memberProfile: { memberProfile: null }, settings: {} },
  )
  expect(await checkLogin()).toBe(isLoggedIn)
  expect(dispatched.map(({ type }) => type).slice(0, 3)).toEqual(actions)
})
