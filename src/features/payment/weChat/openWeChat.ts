import { alertDialog } from '@/core/alertDialog'
import { i18n } from '@/core/language/i18n'
import { logFailure } from '@/core/reports/reportFailure'
import { getStorage, setStorageText } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { weChat } from '@/platform/weChat'
import { WECHAT_PAYMENT, type WeChatPurpose } from './weChatPurposes'

/**
 * The link by which WeChat returns the member does not tell the result, so the page has to request it from
 * its service. Returns whether WeChat has opened. If not, an alert was shown, and nothing was paid.
 */
export async function openWeChat(
  purpose: WeChatPurpose,
  prepayId: string | number,
): Promise<boolean> {
  try {
    const registration = await getStorage(storageKeys.WECHAT_REGISTER_STATUS)
    if (registration !== 'SUCCESS') throw new Error('The app is not registered with WeChat')
    // Used to find the right page when WeChat's link returns.
    await setStorageText(WECHAT_PAYMENT, purpose)
    await weChat.openBusinessWebView({ type: 1, query: { token: String(prepayId) } })
    return true
  } catch (error) {
    logFailure('WeChat was not opened')(error)
    alertDialog('', i18n.t('txt_default_payment_not_complete'))
    return false
  }
}
