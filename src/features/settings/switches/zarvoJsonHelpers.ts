import type { LangText } from '@/core/database/records'
import type { MemberId } from '@/core/member/memberReplies'
import { getUrlWithSearchParams } from '@/core/requests/webPageParameters'
import { buildSettings } from '@/core/settings/buildSettings'
import { createDateObjFromString, validDateTimeObj } from '@/core/values/dateWindows'
import { generateUUID } from '@/core/values/formatting'
import { splitList } from '@/core/values/lists'
import { isTrustedSite } from '@/ui/browser/trustedSites'
import type { SmartToiletEntry, ZarvoJson } from './zarvoJsonService'

/** Adds the member's data only on sites in the build settings, as the address comes from remote switches. */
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
  const isTrusted = isTrustedSite(address, splitList(buildSettings.ZARVO_URLS))
  return isTrusted ? address : getUrlWithSearchParams(url, visit)
}

type NameOf<Key, Ending extends string> = Key extends `${infer Name}${Ending}` ? Name : never

const readDay = (text?: string) => createDateObjFromString(text?.slice(0, 10), 'YYYY-MM-DD')

/** Whether today is between the first and the last day. False unless both are given. */
function isOneOfDays(
  switches: ZarvoJson | null,
  name: Exclude<NameOf<keyof ZarvoJson, '_start'>, 'flash_deal' | 'bubble_dove_summer_ava'>,
): boolean {
  const [first, last] = [switches?.[`${name}_start`], switches?.[`${name}_end`]]
  const today = new Date().setHours(0, 0, 0, 0)
  return Boolean(first && last) && validDateTimeObj(today, readDay(first), readDay(last))
}

export const checkIfShouldShowPointExchangeMore = (switches: ZarvoJson | null) =>
  isOneOfDays(switches, 'bubble_more_ava')

export const checkIfShouldShowPointExchangeHome = (switches: ZarvoJson | null) =>
  isOneOfDays(switches, 'bubble_home_ava')

export const checkIfShouldShowPointExchangeEarn = (switches: ZarvoJson | null) =>
  isOneOfDays(switches, 'bubble_earn_ava')

export const checkIfShouldShowPointExchangeMember = (switches: ZarvoJson | null) =>
  isOneOfDays(switches, 'bubble_member_ava')

export const checkIfShouldShowZarvo = (switches: ZarvoJson | null) =>
  isOneOfDays(switches, 'bubble_ava')

export const checkIfShouldShowRewardPageZarvo = (switches: ZarvoJson | null) =>
  isOneOfDays(switches, 'bubble_ava_in_reward_page')

/** Whether the bank's summer campaign is running. Unlike in other periods, the end is not included. */
export function checkIfShouldShowDoveSummer(switches: ZarvoJson | null): boolean {
  const start = createDateObjFromString(switches?.bubble_dove_summer_ava_start)
  const end = createDateObjFromString(switches?.bubble_dove_summer_ava_end)
  const now = new Date()
  return Boolean(start && end) && start! <= now && now < end!
}

const getName = (switches: ZarvoJson | null, name: NameOf<keyof ZarvoJson, '_eng'>): LangText => ({
  en: switches?.[`${name}_eng`] ?? '',
  tc: switches?.[`${name}_cht`] ?? '',
  sc: switches?.[`${name}_chs`] ?? '',
})

export const getZarvoMemberLandingBubbleName = (switches: ZarvoJson | null) =>
  getName(switches, 'member_landing_bubble_name')

export const getZarvoRewardName = (switches: ZarvoJson | null) =>
  getName(switches, 'zarvo_coupon_name')

/** The flagship mall's tile, the first among the rewards; null if it is not shown. */
export function getZarvoRewardItem(switches: ZarvoJson | null) {
  if (!switches || !checkIfShouldShowRewardPageZarvo(switches)) return null
  return {
    id: generateUUID(),
    /** Distinguishes the tile from rewards. */
    zarvoRewardId: 1,
    title: getZarvoRewardName(switches),
    image: switches.zarvo_coupon_image,
    point: switches.zarvo_coupon_points_required,
    zarvoUrl: switches.zarvo_coupon_url,
  }
}

/** The mall's id in the washroom service; 0 if it has no live status. */
export function checkIfShouldShowSmartToilet(
  list: readonly SmartToiletEntry[] | null | undefined,
  mallId: number | null | undefined,
): number {
  if (!mallId) return 0
  return list?.find(entry => entry.mall_id === mallId && entry.status === 1)?.group_id ?? 0
}
