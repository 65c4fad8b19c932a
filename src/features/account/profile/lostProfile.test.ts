import { startTestStore } from '@/core/testStore'
import { account } from '@/features/account/feature'
import { actionCreators as loginActions, login } from '@/features/account/login/loginActions'
import * as systemAlert from '@/platform/systemAlert'
import { actionCreators } from './memberProfileActions'

/** An answer after so many seconds: the profile, a refusal, or a failure to connect. */
type Answer = { after: number; status?: 'S000' | 'M000'; isCut?: boolean }
const never: Answer = { after: Infinity }

let answers: Answer[]
let questions: number

jest.spyOn(globalThis, 'fetch').mockImplementation((url, options) => {
  const isProfile = (url as string).endsWith('member/memberProfile')
  // The login check that follows the profile always fails, and nobody needs to hear of it.
  const {
    after,
    status = 'S000',
    isCut,
  } = isProfile ? (answers[questions++] ?? { after: 0 }) : { after: 0, isCut: true }
  const body = JSON.stringify({ status, message: '', content: { memberId: 7 } })
  const reply = { ok: true, status: 200, text: () => Promise.resolve(body) } as Response
  return new Promise((resolve, reject) => {
    options?.signal?.addEventListener('abort', () => reject(new Error('Aborted')))
    if (after === Infinity) return
    setTimeout(() => (isCut ? reject(new Error('Offline')) : resolve(reply)), after * 1000)
  })
})
const showAlert = jest
  .spyOn(systemAlert, 'showSystemAlert')
  .mockImplementation(({ buttons }) => buttons[0]?.onPress?.())

function load(...prepared: Answer[]) {
  answers = prepared
  questions = 0
  const store = startTestStore(account)
  store.dispatch(login.loaded({ status: 'S000', message: '', content: 'token' }))
  store.dispatch(actionCreators.getMemberProfile('token'))
  return store
}

beforeEach(() => {
  jest.useFakeTimers()
  showAlert.mockClear()
})
afterEach(() => jest.useRealTimers())

const slow = { after: 12 }

test.each([
  { example: 'lost', first: never, second: { after: 1 }, seconds: 11, alerts: 0 },
  { example: 'slow', first: slow, second: slow, seconds: 12, alerts: 0 },
  {
    example: 'slow, and the second question refused',
    first: slow,
    second: { after: 1, status: 'M000' } as const,
    seconds: 12,
    alerts: 0,
  },
  {
    example: 'slow, and the line cut for a moment',
    first: slow,
    second: { after: 0, isCut: true },
    seconds: 12,
    alerts: 0,
  },
  {
    example: 'lost, and the second question refused',
    first: never,
    second: { after: 1, status: 'M000' } as const,
    seconds: 60,
    alerts: 1,
  },
  { example: 'lost twice', first: never, second: never, seconds: 70, alerts: 1 },
])('a profile whose answer is $example', async ({ first, second, seconds, alerts }) => {
  const { getState } = load(first, second)
  const isLoading = () => getState().memberProfile.isLoading
  await jest.advanceTimersByTimeAsync(seconds * 1000 - 100)
  expect(isLoading()).toBe(true)
  await jest.advanceTimersByTimeAsync(200)
  expect(isLoading()).toBe(false)
  await jest.advanceTimersByTimeAsync(60_000)
  expect(getState().memberProfile.memberProfile?.content.memberId).toBe(alerts ? undefined : 7)
  expect(showAlert).toHaveBeenCalledTimes(alerts)
})

test('nobody asks again for the profile of a member who has logged out', async () => {
  load(never).dispatch(loginActions.clearLoginData())
  await jest.advanceTimersByTimeAsync(60_000)
  expect(questions).toBe(1)
})
