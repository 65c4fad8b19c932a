/*
 * Runs the receipt routes against a real test backend, from the upload of a picture to the points
 * it brings. The world is reset and a member logs in before each test, and the helpers read the
 * shared backend and token. Time is moved by replacing Date.now instead of waiting, so the tests
 * depend on the backend reading the clock in this same process.
 */
import { signedHeaders, startTestBackend, type Reply, type TestBackend } from '../../testClient'

let backend: TestBackend
let token = ''
beforeAll(async () => {
  backend = await startTestBackend()
})
beforeEach(async () => {
  await backend.call('/_control/reset', { method: 'POST' })
  token = await backend.logIn()
})
afterEach(() => jest.restoreAllMocks())
afterAll(() => backend.close())

/**
 * Date.now() in the argument is called after the spy is in place, so a second call adds to the
 * first: pass(21) twice is 42 seconds ahead. In between the clock stands still, until afterEach
 * restores it.
 */
const pass = (seconds: number) =>
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + seconds * 1000)

type Transaction = { status: string; earnedPoints: number; rejectReasonName: string }

async function listReceipts(asker = token) {
  const reply = await backend.askAs<{
    content: { memberSpendingTransactionList: Transaction[] }
  }>(asker, '/member/transactionhistory', { numberOfLastRecord: 100 })
  return reply.content.memberSpendingTransactionList
}

async function findPoints() {
  const profile = await backend.json<{
    content: { bonusPointsBalance: { balance: number }[] }
  }>('/aws-gateway/member/memberProfile', { method: 'POST', headers: signedHeaders(token) })
  return profile.content.bonusPointsBalance.reduce((sum, { balance }) => sum + balance, 0)
}

test('a picture is read after a while', async () => {
  const form = new FormData()
  form.append('files[]', new Blob(['picture'], { type: 'image/jpeg' }), 'my_photo.jpeg')
  const options = { headers: signedHeaders(token), body: form }
  const upload = await backend.json<Reply>('/member-api/eng/upload', options)
  const [picture] = upload.content as { path: string }[]
  // Unwraps the content, which is null when the backend refuses the call.
  const askFor = async (path: string, body: object) =>
    (await backend.askAs<{ content: { ocrId: string } | null }>(token, path, body)).content
  const job = await askFor('/ocr/upload', { receiptImagePath: picture?.path })
  expect(await askFor('/ocr/result', job!)).toEqual({})
  // Three seconds are more than the 2500 ms that a reading takes.
  pass(3)
  expect(await askFor('/ocr/result', job!)).toMatchObject({ ...job, mallId: 5, shopId: 5001 })
  expect(await askFor('/ocr/result', { ocrId: 'else' })).toBeNull()
})

test('a receipt brings points once it was looked at, the same one no second time', async () => {
  const points = await findPoints()
  const known = (await listReceipts()).length
  const receiptList = [
    { shop: { shopId: 5001 }, amount: 120.5 },
    { shop: { shopId: 5002 }, amount: 80 },
  ]
  const body = { mallId: 5, transactionDate: '2026-12-25', receiptList }
  const send = () => backend.askAs<Reply>(token, '/spending/receiptupload', body)
  expect((await send()).content).toEqual({ submittedTransactionId: expect.any(Number) as number })
  // The newest receipt comes first. It waits for a decision, and its amount is the sum of both
  // parts: 120.5 + 80 = 200.5.
  const [first] = await listReceipts()
  expect(first).toMatchObject({ status: 'W', amount: 200.5, claimedFreeParking: false })
  pass(21)
  await send()
  pass(21)
  const receipts = await listReceipts()
  expect(receipts).toHaveLength(known + 2)
  // The repeated receipt is in front of the accepted one. 200.5 dollars earn 200 points, without
  // the fraction.
  expect(receipts.slice(0, 2)).toMatchObject([
    { status: 'R', earnedPoints: 0, rejectReasonName: 'Receipt already used' },
    { status: 'A', earnedPoints: 200, receiptList: [{ amount: 120.5 }, { amount: 80 }] },
  ])
  expect(await findPoints()).toBe(points + 200)
  expect(await listReceipts(await backend.logIn('60000007'))).toEqual([])
})
