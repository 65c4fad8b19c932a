import type { Records } from '@/core/database/records'
import { sortByNumber } from '@/core/values/lists'

type Status = Pick<Records['MyReward'], 'type' | 'status'>
type DateField =
  'reserveDatetime' | 'redeemDatetime' | 'usedDatetime' | 'reserveExpiryDate' | 'expiryDate'
type MyReward = Status & Partial<Pick<Records['MyReward'], DateField>>

export const REWARDS_GIFT = 1
export const REWARDS_COUPON = 2

const hasStatus =
  (ofGift: string[], ofCoupon: string[]) =>
  ({ type, status }: Status) =>
    (type === REWARDS_GIFT ? ofGift : ofCoupon).includes(status)

/** Whether it can be collected or used. */
export const isRewardAvailable = hasStatus(['P'], ['R'])
/** Whether it was collected or used. */
export const isRewardNotAvailable = hasStatus(['R'], ['U'])
export const isRewardCancelledOrExpired = hasStatus(['C', 'F'], ['E', 'C'])

function placeOf(reward: MyReward): { group: number; date?: Date | null } {
  const isGift = reward.type === REWARDS_GIFT
  if (isRewardAvailable(reward)) {
    return { group: 1, date: isGift ? reward.reserveDatetime : reward.redeemDatetime }
  }
  if (isRewardNotAvailable(reward)) {
    return { group: 2, date: isGift ? reward.redeemDatetime : reward.usedDatetime }
  }
  return { group: 3, date: reward.reserveExpiryDate ?? reward.expiryDate }
}

/** Rewards that can still be used come first, then those that were used; the newest first in each group. */
export function getSortedMyRewardItems<Reward extends MyReward>(
  rewards: readonly Reward[],
): Reward[] {
  const newestFirst = sortByNumber(rewards, reward => Number(placeOf(reward).date ?? 0), false)
  return sortByNumber(newestFirst, reward => placeOf(reward).group)
}

/** The date of a "YYYY-MM-DD HH:mm:ss" text. */
export const getDateFromFullString = (text?: string | null) => text?.split(' ')[0] || null
