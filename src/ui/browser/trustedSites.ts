import { standInAddress } from '@/platform/standIn'

function parse(address: string): URL | null {
  try {
    return new URL(address)
  } catch {
    return null
  }
}

/** Whether the stand-in back ends serve this address. A build for real members knows of none. */
const isStandIn = ({ origin }: URL) =>
  standInAddress !== null && parse(standInAddress)?.origin === origin

/** The stand-in plays all sites from one host. There a folder stands for the host. */
function folderOf({ pathname }: URL): string {
  const isFile = /\/[^/]*\.[^/]*$/.test(pathname)
  return isFile ? pathname.replace(/[^/]*$/, '') : pathname.replace(/\/?$/, '/')
}

/**
 * A host that every system reads alike. With a user name, a backslash or a line break in front of the
 * path, a phone may open another host than the one that was checked here.
 */
const PLAIN_HOST = /^https?:\/\/[\w.:[\]-]+(?=[/?#]|$)/i

/** Whether an address belongs to the site that a setting names. */
export function isOnSite(url: string, settingAddress: string): boolean {
  const address = PLAIN_HOST.test(url) ? parse(url) : null
  const site = parse(settingAddress)
  if (!address || !site || address.origin !== site.origin) return false
  return !isStandIn(site) || `${address.pathname}/`.startsWith(folderOf(site))
}

/**
 * Whether nobody on the way to an address can read what is sent there. The stand-in is spoken to in
 * the clear, but knows no real member.
 */
export function isPrivateAddress(url: string): boolean {
  const address = parse(url)
  return address !== null && (address.protocol === 'https:' || isStandIn(address))
}

/** Whether the member's token may go to an address that anybody may have named. */
export function isTrustedSite(url: string, settingAddresses: string[]): boolean {
  return isPrivateAddress(url) && settingAddresses.some(setting => isOnSite(url, setting))
}
