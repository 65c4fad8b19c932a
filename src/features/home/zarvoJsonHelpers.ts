import type { MemberId } from '@/core/member/memberReplies'
import { getUrlWithSearchParams } from '@/core/requests/webPageParameters'
import type { SmartToiletEntry } from './zarvoJsonService'

/** Tells a page of the flagship mall which member opens it, and from where. */
export function getZarvoUrl(
  url: string,
  token: string,
  memberId: MemberId,
  source: string,
  lang: string,
): string {
  return getUrlWithSearchParams(url, [
    { paramName: 'member_token', paramValue: token },
    { paramName: 'member_id', paramValue: String(memberId) },
    { paramName: 'source', paramValue: source },
    { paramName: 'lang', paramValue: lang },
  ])
}

/** The group under which the washroom service knows a mall; 0 for a mall without live status. */
export function checkIfShouldShowSmartToilet(
  list: readonly SmartToiletEntry[] | null | undefined,
  mallId: number | null | undefined,
): number {
  if (!mallId) return 0
  return list?.find(entry => entry.mall_id === mallId && entry.status === 1)?.group_id ?? 0
}
