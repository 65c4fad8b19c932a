import { standInAddress } from '@/platform/standIn'
import { parseAddress } from '@/platform/webView/pageAddress'

/** Whether the address belongs to the stand-in back ends, which a build for real members does not have. */
const isStandIn = ({ origin }: URL) =>
  standInAddress !== null && parseAddress(standInAddress)?.origin === origin

/** The stand-in serves all sites from one host, so there the folder tells them apart. */
function folderOf({ pathname }: URL): string {
  const isFile = /\/[^/]*\.[^/]*$/.test(pathname)
  return isFile ? pathname.replace(/[^/]*$/, '') : pathname.replace(/\/?$/, '/')
}

/** With a user name, a backslash or a line break before the path, a phone may open another host. */
const PLAIN_HOST = /^https?:\/\/[\w.:[\]-]+(?=[/?#]|$)/i

/** Whether an address belongs to the site that a setting names. */
export function isOnSite(url: string, settingAddress: string): boolean {
  const address = PLAIN_HOST.test(url) ? parseAddress(url) : undefined
  const site = parseAddress(settingAddress)
  if (!address || !site || address.origin !== site.origin) return false
  return !isStandIn(site) || `${address.pathname}/`.startsWith(folderOf(site))
}

/** The stand-in back ends are allowed without encryption, as they hold no real member's data. */
export function isPrivateAddress(url: string): boolean {
  const address = parseAddress(url)
  return address !== undefined && (address.protocol === 'https:' || isStandIn(address))
}

/** Whether the member's token may be sent to this address, which can come from anywhere. */
export function isTrustedSite(url: string, settingAddresses: string[]): boolean {
  return isPrivateAddress(url) && settingAddresses.some(setting => isOnSite(url, setting))
}
