import { findPaymentRecord } from './findPaymentRecord'
import { type PaymentRecord, paymentGatewayService } from './paymentGatewayService'

const enquireReward = jest.spyOn(paymentGatewayService, 'postPaymentRecordEnquiry')
const enquireMeal = jest.spyOn(paymentGatewayService, 'postPaymentCommonRecordEnquiry')

test.each<{ result: string | number; records?: PaymentRecord[]; outcome: string }>([
  { result: '1', records: [{ referenceId: 'QP1', status: 10 }], outcome: 'done' },
  { result: '1', records: [{ referenceId: 'QP1', status: 0 }], outcome: 'notDone' },
  { result: '1', records: [{ referenceId: 'QP2', status: 10 }], outcome: 'notDone' },
  { result: '1', records: [{ orderReferenceNum: 'QP1', status: 10 }], outcome: 'notDone' },
  { result: '1', records: [], outcome: 'notDone' },
  { result: '-50', outcome: 'unknown' },
  { result: 1, records: [{ referenceId: 'QP1', status: 10 }], outcome: 'unknown' },
])('$records with the result $result says $outcome', async ({ result, records, outcome }) => {
  enquireReward.mockResolvedValueOnce({ result, paymentRecordList: records })
  expect((await findPaymentRecord('reward', 'QP1')).outcome).toBe(outcome)
  expect(enquireReward).toHaveBeenCalledWith({ orderReferenceNoList: ['QP1'] })
})

test('a meal goes by the number of its order', async () => {
  const record = { orderReferenceNum: 'QF1', status: 10 }
  enquireMeal.mockResolvedValueOnce({ result: '1', paymentRecordList: [record] })
  expect(await findPaymentRecord('meal', 'QF1')).toMatchObject({ outcome: 'done', record })
  expect(enquireMeal).toHaveBeenCalledWith({ orderReferenceNumList: ['QF1'] }, 'FOOD_ORDER')
})
