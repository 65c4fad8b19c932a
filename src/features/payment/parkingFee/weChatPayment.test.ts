import { answered } from '@/core/runWorkers'
import { startTestStore } from '@/core/testStore'
import { parking } from '@/features/parking/feature'
import { parkingService } from '@/features/parking/service/parkingService'
import { payment } from '@/features/payment/feature'
import { weChatPaymentActions } from './weChatPaymentActions'

const startWeChat = jest.spyOn(parkingService, 'startWeChatPayment')

test('WeChat’s order outlasts the way back, and the next one begins anew', async () => {
  const { dispatch, getState } = startTestStore([parking, payment])
  const stay = { memberId: 7, carParkId: 51, mallId: 5, lpn: 'QE1068' }
  const charge = { amount: 32, locale: 'en_US', deviceType: 'ios', orderReference: null }
  const start = () =>
    answered(dispatch(weChatPaymentActions.startOneTimeWeChatPayment({ ...stay, ...charge })))
  startWeChat.mockResolvedValueOnce({ result: 1, orderId: 'QP1', prepayid: 'pre' })
  await start()
  dispatch(weChatPaymentActions.updateFromBusinessPayment({ outTradeNo: 'outTradeNo' }))
  const order = { orderId: 'QP1', prepayid: 'pre', outTradeNo: 'outTradeNo' }
  expect(getState().weChatPayment).toMatchObject(order)

  startWeChat.mockResolvedValueOnce({ result: 5, orderId: 'QP2' })
  await start()
  const nothing = { orderId: null, prepayid: null, outTradeNo: null, error: 5 }
  expect(getState().weChatPayment).toMatchObject(nothing)
  expect(getState().onlinePayment).toMatchObject({ status: 'FAILED', error: 5 })
})
