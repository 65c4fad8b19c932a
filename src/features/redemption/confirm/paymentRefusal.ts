import { i18n } from '@/core/language/i18n'
import { getFirstMessage } from '@/core/requests/refusalText'
import type { RewardPaymentReply } from '@/features/cards/gateway/paymentGatewayService'
import {
  PAYMENT_GATEWAY_RESPONSE_GATEWAY_FAIL_CODE,
  PAYMENT_GATEWAY_RESPONSE_VIP_API_ERROR_CODE,
} from '@/features/cards/gateway/paymentGatewayStatusCodes'

export function getPaymentRefusalText({ result, content, rtnMsg }: RewardPaymentReply): string {
  const text =
    result === PAYMENT_GATEWAY_RESPONSE_VIP_API_ERROR_CODE
      ? getFirstMessage(content ?? {})
      : result !== PAYMENT_GATEWAY_RESPONSE_GATEWAY_FAIL_CODE && rtnMsg
  return text || i18n.t('txt_payment_gateway_failure_message')
}
