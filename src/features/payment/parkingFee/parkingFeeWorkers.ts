import { logFailure } from '@/core/reports/reportFailure'
import { WECHAT_PAYMENT_TYPE_PARKING } from '@/core/settings/appConstants'
import { worker } from '@/core/workers'
import type { parkingService } from '@/features/parking/service/parkingService'
import { PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_INT_CODE as DONE } from '@/features/payment/gateway/paymentGatewayStatusCodes'
import { forgetWeChatOrder } from '@/features/payment/weChat/weChatOrders'
import { onlinePayment, onlinePaymentActions } from './onlinePaymentActions'
import {
  isPaymentSuccessful,
  PARKING_PAYMENT_FAILED,
  PARKING_PAYMENT_FAILED_CODE,
} from './parkingPaymentStatus'
import { weChatPaymentActions, weChatSession } from './weChatPaymentActions'

type Service = typeof parkingService

const loadService = async () =>
  (await import('@/features/parking/service/parkingService')).parkingService

const { onlinePaymentSuccess, onlinePaymentFail } = onlinePaymentActions

/** A payment that the gateway refuses is a failed one, whatever its reason. */
async function pay(send: (service: Service) => ReturnType<Service['commitMGPSPayment']>) {
  try {
    const { result, gracePeriod = 0 } = await send(await loadService())
    return isPaymentSuccessful(result)
      ? onlinePaymentSuccess(gracePeriod)
      : onlinePaymentFail(PARKING_PAYMENT_FAILED_CODE)
  } catch (error) {
    return onlinePaymentFail(PARKING_PAYMENT_FAILED_CODE, error)
  }
}

async function findOutcome(order: Parameters<Service['checkPaymentStatus']>[0]) {
  try {
    const service = await loadService()
    const { result, paymentStatus, gracePeriod = 0 } = await service.checkPaymentStatus(order)
    if (result !== DONE) return onlinePaymentFail(result)
    return isPaymentSuccessful(paymentStatus)
      ? onlinePaymentSuccess(gracePeriod)
      : onlinePaymentFail(paymentStatus)
  } catch (error) {
    return onlinePaymentFail(PARKING_PAYMENT_FAILED_CODE, error)
  }
}

export const onlinePaymentWorkers = [
  worker(onlinePaymentActions.requestCheckoutPayment, async ({ payload }, { dispatch }) =>
    dispatch(await pay(service => service.checkoutMGPSPayment(payload))),
  ),
  worker(onlinePaymentActions.requestTokenizedOnlinePayment, async ({ payload }, { dispatch }) =>
    dispatch(await pay(service => service.commitMGPSPayment(payload))),
  ),
  worker(onlinePaymentActions.checkOnlinePaymentStatus, async ({ payload }, { dispatch }) => {
    const outcome = dispatch(await findOutcome(payload))
    const { status, error } = outcome.payload
    // Without an answer, WeChat may well have the money.
    if (!error && status !== 'PROCESSING') {
      const logged = logFailure('A parking fee that WeChat has taken was not forgotten')
      forgetWeChatOrder(WECHAT_PAYMENT_TYPE_PARKING).catch(logged)
    }
    return outcome
  }),
]

export const weChatPaymentWorkers = [
  worker(weChatPaymentActions.startOneTimeWeChatPayment, async ({ payload }, { dispatch }) => {
    function fail(error: unknown) {
      const answer = dispatch(weChatSession.failed(error))
      // The payment pages treat it like any payment that has failed.
      dispatch(onlinePayment.failed({ status: PARKING_PAYMENT_FAILED, gracePeriod: 0, error }))
      return answer
    }
    try {
      const { result = 0, ...reply } = await (await loadService()).startWeChatPayment(payload)
      if (result !== DONE) return fail(result)
      const { orderId, pkg, appid, sign, partnerid, prepayid, noncestr, timestamp } = reply
      const order = { orderId, pkg, appid, sign, partnerid, prepayid, noncestr, timestamp }
      return dispatch(weChatSession.loaded({ result, ...order }))
    } catch (error) {
      return fail(error)
    }
  }),
]
