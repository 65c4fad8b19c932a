import { alertDialog } from '@/core/alertDialog'
import { i18n } from '@/core/language/i18n'
import { WECHAT_PAYMENT } from '@/core/settings/appConstants'
import { getStorage, setStorageText } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { awaitMemberId } from '@/features/account/profile/awaitMemberId'
import { weChat } from '@/platform/weChat'
import {
  forgetWeChatOrder,
  keepWeChatOrder,
  type WeChatOrder,
  type WeChatPurpose,
} from './weChatOrders'

/**
 * Hands the member over to WeChat, which takes the payment and sends the member back by a link. The
 * page asks its service how the payment has ended; WeChat's link does not tell.
 *
 * Answers whether WeChat has opened. Where it has not, an alert has said so, and nothing was paid.
 */
export async function payWithWeChat(
  purpose: WeChatPurpose,
  prepayId: string | number,
  order: WeChatOrder,
): Promise<boolean> {
  try {
    const registration = await getStorage(storageKeys.WECHAT_REGISTER_STATUS)
    if (registration !== 'SUCCESS') throw new Error('The app is not registered with WeChat')
    // The link that comes back finds the way to the waiting page by it.
    await setStorageText(WECHAT_PAYMENT, purpose)
    await keepWeChatOrder(purpose, { ...order, memberId: (await awaitMemberId()) ?? '' })
    await weChat.openBusinessWebView({ type: 1, query: { token: String(prepayId) } })
    return true
  } catch {
    await forgetWeChatOrder(purpose).catch(() => undefined)
    alertDialog('', i18n.t('txt_default_payment_not_complete'))
    return false
  }
}
