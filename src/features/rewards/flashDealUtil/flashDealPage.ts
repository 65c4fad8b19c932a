import { briefly } from '@/core/briefly'
import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { getStorage, removeStorage } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { store } from '@/core/state'
import { isFlashDealTokenExpired, validDateTime } from '@/core/values/dateWindows'
import { awaitSwitches } from '@/features/settings/switches/awaitSwitches'
import type { ZarvoJson } from '@/features/settings/switches/zarvoJsonService'
import { flashdealUserAgent } from '@/ui/browser/partnerSites'

/** Whether flash deals are running, including the first and the last second. */
export function isFlashDealPeriod(switches: ZarvoJson | null): boolean {
  const { flash_deal_start: start, flash_deal_end: end } = switches ?? {}
  return Boolean(start && end) && validDateTime(Date.now(), start, end)
}

/** Opens the page with the flash deals. Members who have queued for it today need not queue again. */
export async function openFlashDealPage() {
  const token = await getQueueToken().catch(() => null)
  // The page must not open long after the tap.
  const switches = await awaitSwitches({ load: work => briefly(work()) })
  const address = switches?.flash_deal_url
  if (!address) return
  // The site requires exactly this form of the language, including the line feed.
  const page = `${address}%3Flang%3D%0A${store.getState().settings.vipLanguage}`
  NavigationService.navigate('Browser', {
    title: i18n.t('txt_flash_deal'),
    webUrl: token ? `${page}&noq_t=${token}` : page,
    hideLeftButton: true,
    hideLoading: true,
    userAgent: flashdealUserAgent,
  })
}

async function getQueueToken(): Promise<string | null> {
  const stored = await getStorage(storageKeys.FLASH_DEAL_NOQ_T)
  if (stored === null) return null
  if (!isFlashDealTokenExpired(stored)) return (JSON.parse(stored) as { token: string }).token
  await removeStorage(storageKeys.FLASH_DEAL_NOQ_T)
  return null
}
