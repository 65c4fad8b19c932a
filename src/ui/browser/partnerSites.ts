import { buildSettings } from '@/core/settings/buildSettings'
import { setStorageForItem } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { store } from '@/core/state'
import { isOnSite, isPrivateAddress, isTrustedSite } from './trustedSites'

/** The flash-deal site recognises the app by this user agent. */
export const flashdealUserAgent = 'webview-qelo-flashdeal'

/** The fuel partner's site, where points are exchanged for fuel. */
export const isFuelPartnerPage = (url: string) => isOnSite(url, buildSettings.FUEL_PARTNER_URL)

export const isBankPartnerPage = (url: string) => isOnSite(url, buildSettings.BANK_PARTNER_URL)

/** The part of the remote switches that contains the address of the flash-deal site. */
type Switches = { zarvoPointsConversion?: { zarvoJson?: { flash_deal_url?: string } | null } }

function isFlashDealPage(url: string): boolean {
  const { zarvoPointsConversion } = store.getState() as Switches
  return isOnSite(url, zarvoPointsConversion?.zarvoJson?.flash_deal_url ?? '')
}

/** With this token, the rewards catalogue can open the flash-deal site again without a second queue. */
export function keepFlashDealToken(url: string, shownAddress: string) {
  const [, token] = url.split('noq_t=')
  if (token === undefined || !isFlashDealPage(shownAddress) || !isFlashDealPage(url)) return
  const record = { token, time: new Date().toISOString() }
  setStorageForItem(storageKeys.FLASH_DEAL_NOQ_T, record).catch(() => undefined)
}

/** The pages of the group's hotels, which may lead members on to order meals. */
export const isHotelPage = (url: string) => isTrustedSite(url, [buildSettings.HOTELS_URL])

/** Also logs the member in, so pass only addresses from the partner's own list or from a hotel's page. */
export function getDiningPickupUrlNoLang(url: string, memberToken: string): string {
  if (!isPrivateAddress(url)) return url
  return url.replace('home/', () => `MallMemberLogin?memberToken=${memberToken}&isNewApp=Y`)
}
