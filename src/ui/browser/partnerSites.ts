import { buildSettings } from '@/core/settings/buildSettings'
import { setStorageForItem } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { store } from '@/core/state'
import { isOnSite, isTrustedSite } from './trustedSites'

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

const hotelAndPickupSites = [
  buildSettings.HOTELS_URL,
  buildSettings.DINING_PICKUP_API_URL,
  buildSettings.DINING_PICKUP_BACKEND_API_URL,
]

/** Whether a page may send the member, token included, to an ordering page. */
export function isPickupLink(senderUrl: string, url: string): boolean {
  return [senderUrl, url].every(address => isTrustedSite(address, hotelAndPickupSites))
}

/** The ordering partner's address that logs the member in on the way. */
export function getDiningPickupUrlNoLang(url: string, memberToken: string): string {
  return url.replace('home/', () => `MallMemberLogin?memberToken=${memberToken}&isNewApp=Y`)
}
