import type { LangText } from '@/core/database/records'
import type { MemberId } from '@/core/member/memberReplies'
import { getUrlWithSearchParams } from '@/core/requests/webPageParameters'
import { buildSettings } from '@/core/settings/buildSettings'
import { createDateObjFromString, validDateTimeObj } from '@/core/values/dateWindows'
import { isTrustedSite } from '@/ui/browser/trustedSites'
import type { SmartToiletEntry, ZarvoJson } from './zarvoJsonService'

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

const readDay = (text?: string) => createDateObjFromString(text?.slice(0, 10), 'YYYY-MM-DD')

/** Whether today is one of the days from the first to the last. There are none unless both are given. */
function isOneOfDays(first?: string, last?: string): boolean {
  const today = new Date().setHours(0, 0, 0, 0)
  return Boolean(first && last) && validDateTimeObj(today, readDay(first), readDay(last))
}

/** Whether the member zone leads to the conversion of points. */
export function checkIfShouldShowPointExchangeMore(switches: ZarvoJson | null): boolean {
  return isOneOfDays(switches?.bubble_more_ava_start, switches?.bubble_more_ava_end)
}

export function getZarvoMemberLandingBubbleName(switches: ZarvoJson | null): LangText {
  return {
    en: switches?.member_landing_bubble_name_eng ?? '',
    tc: switches?.member_landing_bubble_name_cht ?? '',
    sc: switches?.member_landing_bubble_name_chs ?? '',
  }
}

/** The group under which the washroom service knows a mall; 0 for a mall without live status. */
export function checkIfShouldShowSmartToilet(
  list: readonly SmartToiletEntry[] | null | undefined,
  mallId: number | null | undefined,
): number {
  if (!mallId) return 0
  return list?.find(entry => entry.mall_id === mallId && entry.status === 1)?.group_id ?? 0
}
