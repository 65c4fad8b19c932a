import { buildSettings } from '@/core/settings/buildSettings'
import { setStorageForItem } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { store } from '@/core/state'
import { isOnSite, isPrivateAddress, isTrustedSite } from './trustedSites'

/** The user agent by which the flash-deal site knows the app. */
export const flashdealUserAgent = 'webview-qelo-flashdeal'

/** The fuel partner's site, where points become fuel. */
export const isFuelPartnerPage = (url: string) => isOnSite(url, buildSettings.FUEL_PARTNER_URL)

export const isBankPartnerPage = (url: string) => isOnSite(url, buildSettings.BANK_PARTNER_URL)

/** The part of the remote switches that names the flash-deal site. */
type Switches = { zarvoPointsConversion?: { zarvoJson?: { flash_deal_url?: string } | null } }

function isFlashDealPage(url: string): boolean {
  const { zarvoPointsConversion } = store.getState() as Switches
  return isOnSite(url, zarvoPointsConversion?.zarvoJson?.flash_deal_url ?? '')
}

/**
 * Keeps the token in an address of the flash-deal site: with it the rewards catalogue opens the site
 * again without another queue. Other sites have no say in it.
 */
export function keepFlashDealToken(url: string, shownAddress: string) {
  const [, token] = url.split('noq_t=')
  if (token === undefined || !isFlashDealPage(shownAddress) || !isFlashDealPage(url)) return
  const record = { token, time: new Date().toISOString() }
  setStorageForItem(storageKeys.FLASH_DEAL_NOQ_T, record).catch(() => undefined)
}

/** The pages of the group's hotels, which may send members on to where they order meals. */
export const isHotelPage = (url: string) => isTrustedSite(url, [buildSettings.HOTELS_URL])

/**
 * The ordering partner's address that logs the member in on the way. Restaurants take orders on hosts that
 * no setting knows, so pass only what the partner's own list or a page of the hotels has named.
 */
export function getDiningPickupUrlNoLang(url: string, memberToken: string): string {
  if (!isPrivateAddress(url)) return url
  return url.replace('home/', () => `MallMemberLogin?memberToken=${memberToken}&isNewApp=Y`)
}
