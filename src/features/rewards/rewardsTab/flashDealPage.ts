import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { flashdealUserAgent } from '@/core/settings/constants'
import { getStorage, removeStorage } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { store } from '@/core/state'
import { isFlashDealTokenExpired, validDateTime } from '@/core/values/dateWindows'
import type { ZarvoJson } from '@/features/home/switches/zarvoJsonService'

/** Whether flash deals run now. Both ends belong to their period, and it needs both. */
export function isFlashDealPeriod(switches: ZarvoJson | null): boolean {
  const { flash_deal_start: start, flash_deal_end: end } = switches ?? {}
  return Boolean(start && end) && validDateTime(Date.now(), start, end)
}

/** Who has queued for the site within the last day need not do so again. */
async function findQueueToken(): Promise<string | null> {
  const stored = await getStorage(storageKeys.FLASH_DEAL_NOQ_T).catch(() => null)
  if (stored !== null && !isFlashDealTokenExpired(stored)) {
    return (JSON.parse(stored) as { token: string }).token
  }
  await removeStorage(storageKeys.FLASH_DEAL_NOQ_T).catch(() => undefined)
  return null
}

export async function openFlashDealPage() {
  const token = await findQueueToken()
  const { settings, zarvoPointsConversion } = store.getState()
  // The site reads its language from an address that is encoded like this.
  const page = `${zarvoPointsConversion.zarvoJson?.flash_deal_url}%3Flang%3D%0A${settings.vipLanguage}`
  NavigationService.navigate('Browser', {
    title: i18n.t('txt_flash_deal'),
    webUrl: token === null ? page : `${page}&noq_t=${token}`,
    hideLeftButton: true,
    hideLoading: true,
    userAgent: flashdealUserAgent,
  })
}
