import { pause } from '@/core/pause'
import type { SpendingNote } from '@/features/account/spending/spendingNotes'
import { findWeChatEnd } from './findWeChatEnd'
import { paymentGatewayService } from './paymentGatewayService'

const enquire = jest.spyOn(paymentGatewayService, 'postPaymentRecordEnquiry')

const noteOf = (reference: string): SpendingNote => ({
  kind: 'reward',
  id: 'CC2004',
  memberId: 7,
  number: reference,
  sentAt: Date.now(),
  weChat: { reference },
})

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('the earlier orders of a member who comes back from WeChat are asked for at once', async () => {
  enquire.mockImplementation(async ({ orderReferenceNoList: [referenceId] }) => {
    await pause(50_000)
    if (referenceId !== 'W2') throw new Error('No reply')
    return { result: '1', paymentRecordList: [{ referenceId, status: 10 }] }
  })
  const found = jest.fn()
  void findWeChatEnd([noteOf('W4'), noteOf('W3'), noteOf('W2'), noteOf('W1')]).then(found)
  await jest.advanceTimersByTimeAsync(101_000)
  expect(found).toHaveBeenCalledWith(
    expect.objectContaining({ note: expect.objectContaining({ number: 'W2' }) as SpendingNote }),
  )
})

test('a question that gets lost is asked again while the member waits', async () => {
  const record = { referenceId: 'W1', status: 10 }
  enquire.mockRejectedValueOnce('offline')
  enquire.mockResolvedValueOnce({ result: '1', paymentRecordList: [record] })
  const end = findWeChatEnd([noteOf('W1')])
  await jest.advanceTimersByTimeAsync(2000)
  expect((await end).payment).toMatchObject({ isPaid: true })
})
