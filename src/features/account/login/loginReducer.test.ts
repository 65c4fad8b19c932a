import { account } from '@/features/account/feature'
import {
  actionCreators as memberProfileActions,
  verifyToken,
} from '@/features/account/profile/memberProfileActions'
import { actionCreators, firstLogin, login } from './loginActions'
import { loginReducer } from './loginReducer'

const form = { phonePrefix: '852', phone: '60000001', password: 'secret' }
const reply = { status: 'S000', message: '', content: 'token' }
const check = (status: string, result?: boolean) =>
  firstLogin.loaded({
    status,
    message: '',
    content: result === undefined ? null : { result, fromMallId: 5 },
  })

const reduce = (...actions: { type: string }[]) =>
  actions.reduce(loginReducer, loginReducer(undefined, { type: 'start' }))

test('the answer about one login never serves the next', () => {
  const held = [login.loaded(reply), check('S000', true)]
  expect(reduce(...held, actionCreators.initFlagLogin())).toMatchObject({ firstLogin: true })
  expect(reduce(...held, actionCreators.login(form))).toMatchObject({
    firstLogin: null,
    firstLoginData: null,
  })
})

test.each([
  { status: 'S000', result: true, expected: true },
  { status: 'F000', expected: false },
])(
  'a check answered with $status tells of a first login: $expected',
  ({ status, result, expected }) => {
    expect(reduce(login.loaded(reply), check(status, result)).firstLogin).toBe(expected)
  },
)

test('the verify token goes with the login, not with the profile', () => {
  const reduceToken = account.reducers.verifyToken
  const held = reduceToken(undefined, verifyToken.loaded('verify'))
  const withoutProfile = reduceToken(held, memberProfileActions.clearMemberProfile())
  expect(withoutProfile.verifyToken).toBe('verify')
  expect(reduceToken(held, actionCreators.clearLoginData()).verifyToken).toBeNull()
})
