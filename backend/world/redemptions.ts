import dayjs, { type Dayjs } from 'dayjs'
import { toServiceDate } from './dates'
import { malls } from './malls'
import { findReward, isAtMall, isGift, type Reward } from './rewards'
import { storesOf, type Store } from './stores'
import { text, type LangText } from './texts'

/** A gift or coupon that a member has redeemed. */
export type Redemption = {
  id: string
  memberId: string
  rewardId: string
  /** 0 for a coupon that is valid at several malls. */
  mallId: number
  points: number
  /** The cash part. */
  dollars?: number
  date: string
  /** The last day to collect the gift or use the coupon. */
  lastDay: string
  /** The time of collection or use, and the shop where a coupon was used. */
  used?: { date: string; store?: Store }
  cancelled?: string
}

/**
 * For gifts: P reserved, R collected, C cancelled, F not collected in time. For coupons: R ready, U used, C
 * cancelled, E expired.
 */
export type RedemptionStatus = 'P' | 'R' | 'C' | 'F' | 'U' | 'E'

type StateName = { value: RedemptionStatus; name: LangText }

export const giftStates: StateName[] = [
  { value: 'P', name: text('To Be Collected', '待領取', '待领取') },
  { value: 'R', name: text('Collected', '已領取', '已领取') },
  { value: 'C', name: text('Cancelled', '已取消', '已取消') },
  { value: 'F', name: text('Expired', '已過期', '已过期') },
]

export const couponStates: StateName[] = [
  { value: 'R', name: text('Ready to Use', '可使用', '可使用') },
  { value: 'U', name: text('Used', '已使用', '已使用') },
  { value: 'C', name: text('Cancelled', '已取消', '已取消') },
  { value: 'E', name: text('Expired', '已過期', '已过期') },
]

export function statusOf({ rewardId, lastDay, used, cancelled }: Redemption): RedemptionStatus {
  const isOfGift = rewardId.startsWith('GG')
  if (cancelled) return 'C'
  if (used) return isOfGift ? 'R' : 'U'
  if (dayjs().isAfter(lastDay)) return isOfGift ? 'F' : 'E'
  return isOfGift ? 'P' : 'R'
}

/** Gifts can be collected for two weeks, coupons used for two months. */
export function lastDayOf(reward: Reward, date: Dayjs = dayjs()): string {
  return toServiceDate(date.add(isGift(reward) ? 14 : 60, 'day').endOf('day'))
}

type Row = {
  id: number
  rewardId: string
  mallId: number
  points: number
  daysAgo: number
  usedDaysAgo?: number
  cancelledDaysAgo?: number
}

/** What Julian has redeemed: each kind in each state, the newest first. His points tell the same. */
// prettier-ignore
const redemptionsOfJulian: Row[] = [
  { id: 720031, rewardId: 'GG1001', mallId: 5, points: 1200, daysAgo: 6 },
  { id: 720027, rewardId: 'CC2006', mallId: 34, points: 900, daysAgo: 24 },
  { id: 720026, rewardId: 'GG1009', mallId: 9, points: 0, daysAgo: 24, usedDaysAgo: 20 },
  { id: 720022, rewardId: 'CC2007', mallId: 34, points: 400, daysAgo: 31, usedDaysAgo: 30 },
  { id: 720015, rewardId: 'GG1007', mallId: 17, points: 0, daysAgo: 50, cancelledDaysAgo: 48 },
  { id: 720011, rewardId: 'GG1002', mallId: 34, points: 1500, daysAgo: 75, usedDaysAgo: 73 },
  { id: 720009, rewardId: 'CC2002', mallId: 0, points: 0, daysAgo: 90 },
]

export function createRedemptions(): Redemption[] {
  const daysAgo = (days?: number) =>
    days === undefined ? undefined : toServiceDate(dayjs().subtract(days, 'day'))
  return redemptionsOfJulian.map(({ id, rewardId, mallId, points, ...days }) => {
    const reward = findReward(rewardId)!
    const used = daysAgo(days.usedDaysAgo)
    return {
      id: String(id),
      memberId: '80426173',
      rewardId,
      mallId,
      points,
      date: daysAgo(days.daysAgo)!,
      lastDay: lastDayOf(reward, dayjs().subtract(days.daysAgo, 'day')),
      ...(used && { used: { date: used } }),
      cancelled: daysAgo(days.cancelledDaysAgo),
    }
  })
}

/** The stock in each mall, without what the members have redeemed. */
export function stockOf({ id, mallIds, stock }: Reward, redemptions: Redemption[]) {
  return (stock ?? []).map((pieces, index) => {
    const mallId = mallIds[index] ?? 0
    const taken = redemptions.filter(
      one =>
        one.rewardId === id &&
        (mallId === 0 || one.mallId === mallId) &&
        one.cancelled === undefined,
    )
    return { mallId, pieces: pieces - taken.length }
  })
}

export function hasStock(reward: Reward, mallId: number, redemptions: Redemption[]): boolean {
  if (!reward.stock) return true
  const stock = stockOf(reward, redemptions)
  const isShared = reward.mallIds.length === 0 || mallId < 2
  return stock.some(entry => (isShared || entry.mallId === mallId) && entry.pieces > 0)
}

/** The shops where a coupon can be used: those of its brand, or otherwise all in its malls. */
export function storesTaking({ rewardId, mallId }: Redemption): Store[] {
  const reward = findReward(rewardId)!
  const places = malls.filter(({ id, participates }) =>
    mallId === 0 ? participates && isAtMall(reward, id) : id === mallId,
  )
  return places
    .flatMap(({ id }) => storesOf(id))
    .filter(({ brand }) => reward.brand === undefined || reward.brand === brand.key)
}

/** The code in a shop that members scan to use their coupons. */
export function couponCodeOf({ id }: Store): string {
  return `qelo-coupon:${id}`
}
