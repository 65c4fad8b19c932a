import { memberService } from '@/core/member/memberService'
import { actionCreators as memberProfileActions } from '@/features/account/profile/memberProfileActions'
import { actionCreators, type LoginForm, loginAnswers } from './loginActions'
import { logIn } from './loginWorkers'

const login = jest.spyOn(memberService, 'login')
const reply = (status: string, content = '') => ({ status, message: ['text'], content })

async function submit(changes: Partial<LoginForm>) {
  const form = { phonePrefix: '852', phone: '60000001', password: 'secret', ...changes }
  const dispatch = jest.fn()
  await logIn(actionCreators.login(form), { dispatch })
  return dispatch.mock.calls.map(([action]: [unknown]) => action)
}

beforeEach(() => login.mockReset().mockResolvedValue(reply('S000', 'token')))

test.each([
  { form: { phonePrefix: '', phone: '', password: '' }, field: 'phonePrefix' },
  { form: { phone: '', password: '' }, field: 'phone' },
  { form: { password: '' }, field: 'password' },
  { form: { phone: '123456789' }, field: 'phone' },
  { form: { phonePrefix: '853', phone: '1234567' }, field: 'phone' },
  { form: { phonePrefix: '86', phone: '1380000001x' }, field: 'phone' },
  { form: { phonePrefix: '886', phone: '12345678' }, field: 'phone' },
])('$form stops at the field $field, before anything is sent', async ({ form, field }) => {
  const [answer, ...others] = await submit(form)
  const fault = expect.objectContaining({ status: 'E000', fieldError: field }) as unknown
  expect(answer).toEqual(loginAnswers.loginFailed(fault))
  expect(others).toEqual([])
  expect(login).not.toHaveBeenCalled()
})

test.each([
  { phonePrefix: '886', phone: '123456789' },
  { phonePrefix: '65', phone: '1' },
])('$phonePrefix $phone goes to the service, and the profile follows', async form => {
  expect(await submit(form)).toEqual([
    loginAnswers.loggedIn(reply('S000', 'token')),
    memberProfileActions.getMemberProfile('token'),
  ])
})

test('a refusal and a lost connection are answered as they came', async () => {
  login.mockResolvedValueOnce(reply('F006')).mockRejectedValueOnce('offline')
  expect(await submit({})).toEqual([loginAnswers.loginFailed(reply('F006'))])
  expect(await submit({})).toEqual([loginAnswers.loginFailed('offline')])
})
