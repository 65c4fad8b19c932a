import { keyOf } from '../../keys'
import { startTestBackend, type TestBackend } from '../../testClient'

let backend: TestBackend
let token: string
beforeAll(async () => {
  backend = await startTestBackend()
  token = await backend.logIn()
})
afterAll(() => backend.close())

const ask = (path: string, body: object) =>
  backend.json<Record<string, string>>(`/point-dollar/${path}`, {
    headers: { 'x-api-key': keyOf('POINT_DOLLAR_API_KEY'), 'x-api-token': token },
    body,
  })
const till = async (body: object = {}) =>
  (await backend.call('/_control/till', { method: 'POST', body })).status

test('a till takes what a member has, once for each code', async () => {
  const amounts = [0, 15, 50, -10]
  const answers = await Promise.all(amounts.map(amount => ask('dollar/create', { amount })))
  expect(answers).toEqual(amounts.map(() => ({ errorCode: 'F404' })))

  // Both codes can be shown, but there are only enough points for one.
  const [first, second] = [
    await ask('dollar/create', { amount: 40 }),
    await ask('dollar/create', { amount: 40 }),
  ]
  expect(await till()).toBe(200)
  expect(await ask('coupon/status', second)).toMatchObject({
    status: 'Redeemed',
    transactionId: expect.stringMatching(/^PD/) as string,
    mallNameEng: 'Solane Place',
  })
  expect(await till()).toBe(409)
  expect(await ask('coupon/status', first)).toEqual({ status: 'Pending' })
  type Movements = { content: { memberBonusTransactionList: { points: number }[] } }
  const { content } = await backend.askAs<Movements>(token, '/member/bonuspointhistory')
  expect(content.memberBonusTransactionList[0]?.points).toBe(-10_000)
})

test('a code runs out', async () => {
  await backend.call('/_control/reset', { method: 'POST' })
  const code = await ask('dollar/create', { amount: 10 })
  expect(await till({ expire: true })).toBe(200)
  expect(await ask('coupon/status', code)).toEqual({ status: 'Expired' })
  expect(await till()).toBe(409)
})
