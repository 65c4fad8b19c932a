import { Alert } from 'react-native'
import {
  WECHAT_PAYMENT,
  WECHAT_PAYMENT_TYPE_COMMON as FOOD,
  WECHAT_PAYMENT_TYPE_POINTCASH as REWARD,
} from '@/core/settings/appConstants'
import { getStorage, setStorageText } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { startTestStore } from '@/core/testStore'
import { paymentGatewayService } from '@/features/payment/gateway/paymentGatewayService'
import { weChat } from '@/platform/weChat'
import { enquireWeChatOrder } from './enquireWeChatOrder'
import { payWithWeChat } from './payWithWeChat'

const openWeChat = jest.spyOn(weChat, 'openBusinessWebView')
const alert = jest.spyOn(Alert, 'alert')
const enquireReward = jest.spyOn(paymentGatewayService, 'postPaymentRecordEnquiry')
const enquireFood = jest.spyOn(paymentGatewayService, 'postPaymentCommonRecordEnquiry')

const logIn = (memberId: string) =>
  startTestStore(
    {},
    {
      loginInfo: { login: { content: 'token' } },
      memberProfile: { memberProfile: { content: { memberId } } },
    },
  )

beforeEach(async () => {
  jest.clearAllMocks()
  openWeChat.mockResolvedValue()
  logIn('7')
  await setStorageText(storageKeys.WECHAT_REGISTER_STATUS, 'SUCCESS')
})

const order = { reference: 'QP1', responseRedirectUrl: 'https://a.example/' }

test('a payment is known again after a restart, by its own member, until it is answered', async () => {
  expect(await payWithWeChat(FOOD, 42, order)).toBe(true)
  expect(openWeChat).toHaveBeenCalledWith({ type: 1, query: { token: '42' } })
  expect(await getStorage(WECHAT_PAYMENT)).toBe(FOOD)

  logIn('8')
  expect(await enquireWeChatOrder(FOOD)).toBeNull()
  logIn('7')
  expect(await enquireWeChatOrder(REWARD)).toBeNull()
  enquireFood.mockRejectedValueOnce('offline')
  await expect(enquireWeChatOrder(FOOD)).rejects.toBe('offline')
  enquireFood.mockResolvedValueOnce({ result: '-50' })
  expect(await enquireWeChatOrder(FOOD)).toMatchObject({ isPaid: false })

  const record = { orderReferenceNum: 'QP1', status: 10 }
  enquireFood.mockResolvedValueOnce({ result: '1', paymentRecordList: [record] })
  expect(await enquireWeChatOrder(FOOD)).toMatchObject({ order, isPaid: true })
  expect(enquireFood).toHaveBeenLastCalledWith({ orderReferenceNumList: ['QP1'] }, 'FOOD_ORDER')
  expect(await enquireWeChatOrder(FOOD)).toBeNull()
})

test.each([
  { records: [{ referenceId: 'QP1', status: 0 }], record: { status: 0 } },
  { records: [{ referenceId: 'QP2', status: 10 }], record: undefined },
  { records: [], record: undefined },
])('the records $records are no payment', async ({ records, record }) => {
  await payWithWeChat(REWARD, 'pre', { reference: 'QP1' })
  enquireReward.mockResolvedValueOnce({ result: '1', paymentRecordList: records })
  const enquiry = await enquireWeChatOrder(REWARD)
  expect(enquiry?.isPaid).toBe(false)
  expect(enquiry?.record?.status).toBe(record?.status)
})

test.each(['not registered', 'not opening'])('with WeChat %s nothing is paid', async problem => {
  if (problem === 'not opening') openWeChat.mockRejectedValueOnce(new Error('No WeChat here'))
  else await setStorageText(storageKeys.WECHAT_REGISTER_STATUS, 'FAILED')
  expect(await payWithWeChat(REWARD, 'pre', { reference: 'QP1' })).toBe(false)
  expect(alert.mock.lastCall).toContain('Incomplete transaction.')
  expect(await enquireWeChatOrder(REWARD)).toBeNull()
})
