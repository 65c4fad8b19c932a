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
 * Whether the member's token may go to an address: its host is the one of a setting, and nobody on
 * the way can read it. The stand-in is spoken to in the clear, but knows no real member.
 */
export function isTrustedSite(url: string, settingAddresses: string[]): boolean {
  return settingAddresses.some(setting => {
    const site = parse(setting)
    return (
      site !== null && (site.protocol === 'https:' || isStandIn(site)) && isOnSite(url, setting)
    )
  })
}
