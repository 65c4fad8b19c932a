import { alertDialog } from '@/core/alertDialog'
import { i18n } from '@/core/language/i18n'
import { parseLink, segmentsOf } from '@/core/links/linkPath'
import { NavigationService } from '@/core/navigation'
import { buildSettings } from '@/core/settings/buildSettings'
import { getStorage } from '@/core/settings/storage'
import { store } from '@/core/state'
import { weChatPaymentActions } from './parkingFee/weChatPaymentActions'
import {
  WECHAT_PAYMENT,
  WECHAT_PAYMENT_TYPE_PARKING,
  WECHAT_PAYMENT_TYPE_POINTCASH,
} from './weChat/weChatPurposes'

/** The payment pages only need to know that the member has returned; they load the result themselves. */
const weChatReturn = { outTradeNo: 'outTradeNo' }

/** WeChat's link contains the app's id at WeChat. */
function isWeChatReturn(decodedLink: string): boolean {
  const { WECHAT_APP_ID } = buildSettings
  return WECHAT_APP_ID !== '' && decodedLink.includes(WECHAT_APP_ID)
}

async function handleWeChatReturn() {
  store.dispatch(weChatPaymentActions.updateFromBusinessPayment(weChatReturn))
  try {
    const purpose = await getStorage(WECHAT_PAYMENT)
    if (purpose === WECHAT_PAYMENT_TYPE_PARKING) {
      NavigationService.navigate('OnlinePaymentSelectPage', weChatReturn)
    } else if (purpose === WECHAT_PAYMENT_TYPE_POINTCASH) {
      NavigationService.navigate('PointCashRewardRedeemConfirm', weChatReturn)
    } else {
      NavigationService.navigate('PaymentMethodSelectPage', weChatReturn)
    }
  } catch {
    alertDialog('', i18n.t('txt_default_payment_not_complete'))
  }
}

/** The link of the Octopus app contains the type of the payment and its order. */
function handleOctopusReturn(path: string) {
  const [type, orderReferenceNum] = segmentsOf(path)
  if (!orderReferenceNum) return
  const order = { orderReferenceNum, isFromDeeplink: true }
  if (type === 'TYPE_FOOD_ORDER') {
    NavigationService.navigate('PaymentMethodSelectPage', { isFoodOrderingAction: true, ...order })
  } else if (type === 'TYPE_POINT_CASH') {
    NavigationService.navigate('PointCashRewardRedeemConfirm', order)
  } else if (type === 'TYPE_PARKING') {
    NavigationService.navigate('OnlinePaymentSelectPage', order)
  }
}

/** If the link returns from a payment in another app, opens the page that shows its result. */
export function findPaymentReturn(decodedLink: string): (() => void | Promise<void>) | undefined {
  if (isWeChatReturn(decodedLink)) return handleWeChatReturn
  const { host, path = '' } = parseLink(decodedLink) ?? {}
  return host === 'octopusresult' ? () => handleOctopusReturn(path) : undefined
}
