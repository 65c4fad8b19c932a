/** Gift, e-coupon or event. */
export type RewardType = 'G' | 'C' | 'E'

/**
 * A reward as the member service describes it: gifts, e-coupons and events fill the fields of their
 * kind.
 */
export type PointCashReward = {
  rewardType?: RewardType
  /** The id under its older name. */
  rewardId?: string | number
  giftId?: string
  couponId?: string
  eventId?: string | number
  giftCategoryId?: string | number
  couponCategoryId?: string | number
}

const isOfType = (reward: PointCashReward, type: RewardType, id: unknown) =>
  reward.rewardType ? reward.rewardType === type : Boolean(id)

export function checkIsGiftReward(reward: PointCashReward): boolean {
  return isOfType(reward, 'G', reward.giftId)
}

export function checkIsCouponReward(reward: PointCashReward): boolean {
  return isOfType(reward, 'C', reward.couponId)
}

export function checkIsEventReward(reward: PointCashReward): boolean {
  return isOfType(reward, 'E', reward.eventId)
}

/** The id under which the reward is looked up, bookmarked and shared. */
export function getPointCashRewardId(reward: PointCashReward): string | number {
  const { rewardId = '', eventId, giftId, couponId } = reward
  if (checkIsEventReward(reward)) return eventId || rewardId
  if (checkIsGiftReward(reward)) return giftId || rewardId
  return (checkIsCouponReward(reward) && couponId) || rewardId
}

/** Ids begin with the kind of their reward; those of events are plain numbers. */
export function getPointCashRewardTypeByPointCashRewardId(id: string | number): RewardType {
  const prefix = String(id).slice(0, 2)
  if (prefix === 'GG') return 'G'
  return prefix === 'CC' ? 'C' : 'E'
}

/** Rewards of some categories are in the lists, and are not shown by themselves. */
export function isInHiddenCategory({ couponCategoryId, giftCategoryId }: PointCashReward): boolean {
  return /1101$/.test(String(couponCategoryId || giftCategoryId || ''))
}
