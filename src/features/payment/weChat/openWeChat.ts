import { alertDialog } from '@/core/alertDialog'
import { i18n } from '@/core/language/i18n'
import { logFailure } from '@/core/reports/reportFailure'
import { getStorage, setStorageText } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { weChat } from '@/platform/weChat'
import { WECHAT_PAYMENT, type WeChatPurpose } from './weChatPurposes'

/**
 * Hands the member over to WeChat, which takes the payment and sends the member back by a link. The
 * page asks its service how the payment has ended; WeChat's link does not tell.
 *
 * Answers whether WeChat has opened. Where it has not, an alert has said so, and nothing was paid.
 */
export async function openWeChat(
  purpose: WeChatPurpose,
  prepayId: string | number,
): Promise<boolean> {
  try {
    const registration = await getStorage(storageKeys.WECHAT_REGISTER_STATUS)
    if (registration !== 'SUCCESS') throw new Error('The app is not registered with WeChat')
    // The link that comes back finds the way to the waiting page by it.
    await setStorageText(WECHAT_PAYMENT, purpose)
    await weChat.openBusinessWebView({ type: 1, query: { token: String(prepayId) } })
    return true
  } catch (error) {
    logFailure('WeChat was not opened')(error)
    alertDialog('', i18n.t('txt_default_payment_not_complete'))
    return false
  }
}
