import { memberService } from '@/core/member/memberService'
import { answered } from '@/core/runWorkers'
import { startTestStore } from '@/core/testStore'
import { account } from '@/features/account/feature'
import { actionCreators, login, type LoginForm } from './loginActions'

const send = jest.spyOn(memberService, 'login')
const reply = (status: string, content = '') => ({ status, message: ['text'], content })

function submit(changes: Partial<LoginForm>) {
  const form = { phonePrefix: '852', phone: '60000001', password: 'secret', ...changes }
  const { dispatch } = startTestStore(account)
  return answered(dispatch(actionCreators.login(form)))
}

beforeEach(() => send.mockReset().mockResolvedValue(reply('S000', 'token')))

test.each([
  { form: { phonePrefix: '', phone: '', password: '' }, field: 'phonePrefix' },
  { form: { phone: '', password: '' }, field: 'phone' },
  { form: { password: '' }, field: 'password' },
  { form: { phone: '123456789' }, field: 'phone' },
  { form: { phonePrefix: '853', phone: '1234567' }, field: 'phone' },
  { form: { phonePrefix: '86', phone: '1380000001x' }, field: 'phone' },
  { form: { phonePrefix: '886', phone: '12345678' }, field: 'phone' },
])('$form stops at the field $field, before anything is sent', async ({ form, field }) => {
  const fault = expect.objectContaining({ status: 'E000', fieldError: field }) as unknown
  expect(await submit(form)).toEqual(login.failed(fault))
  expect(send).not.toHaveBeenCalled()
})

test.each([
  { phonePrefix: '886', phone: '123456789' },
  { phonePrefix: '65', phone: '1' },
])('$phonePrefix $phone goes to the service', async form => {
  expect(await submit(form)).toEqual(login.loaded(reply('S000', 'token')))
})

test('a refusal and a lost connection are answered as they came', async () => {
  send.mockResolvedValueOnce(reply('F006')).mockRejectedValueOnce('offline')
  expect(await submit({})).toEqual(login.failed(reply('F006')))
  expect(await submit({})).toEqual(login.failed('offline'))
})
