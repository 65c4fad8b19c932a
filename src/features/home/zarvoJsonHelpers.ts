import type { MemberId } from '@/core/member/memberReplies'
import { getUrlWithSearchParams } from '@/core/requests/webPageParameters'
import { buildSettings } from '@/core/settings/buildSettings'
import { isTrustedSite } from '@/ui/browser/trustedSites'
import type { SmartToiletEntry } from './zarvoJsonService'

/**
 * Tells a page of the flagship mall from where it is opened, and by which member. Its address comes
 * with the remote switches: on a site that this build does not name it opens as for a guest.
 */
export function getZarvoUrl(
  url: string,
  token: string,
  memberId: MemberId,
  source: string,
  lang: string,
): string {
  const member = [
    { paramName: 'member_token', paramValue: token },
    { paramName: 'member_id', paramValue: String(memberId) },
  ]
  const visit = [
    { paramName: 'source', paramValue: source },
    { paramName: 'lang', paramValue: lang },
  ]
  const address = getUrlWithSearchParams(url, [...member, ...visit])
  const isTrusted = isTrustedSite(address, buildSettings.ZARVO_URLS.split(','))
  return isTrusted ? address : getUrlWithSearchParams(url, visit)
}

/** The group under which the washroom service knows a mall; 0 for a mall without live status. */
export function checkIfShouldShowSmartToilet(
  list: readonly SmartToiletEntry[] | null | undefined,
  mallId: number | null | undefined,
): number {
  if (!mallId) return 0
  return list?.find(entry => entry.mall_id === mallId && entry.status === 1)?.group_id ?? 0
}
