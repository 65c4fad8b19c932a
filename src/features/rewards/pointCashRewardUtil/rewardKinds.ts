import { MASTER_LEVEL_MALL_ID } from '@/core/values/mallIds'
import type { PointCashRewardRecord, RewardIdentity } from './rewardRecord'
import {
  BONUS_POINT_REWARD,
  COUPON_ID_PREFIX,
  E_COUPON_REWARD,
  EVENT_REWARD,
  GIFT_ID_PREFIX,
  GIFT_REWARD,
  INVENTORY_MODE_SUPER,
  POINT_AND_CASH_REWARD,
  type RewardType,
} from './rewardTypes'
import { rule } from './rule'

const isOfType = ({ rewardType }: RewardIdentity, type: RewardType, id: unknown) =>
  rewardType ? rewardType === type : Boolean(id)

export const checkIsGiftReward = rule('checkIsGiftReward', null, (reward: RewardIdentity) =>
  isOfType(reward, GIFT_REWARD, reward.giftId),
)

export const checkIsCouponReward = rule('checkIsCouponReward', null, (reward: RewardIdentity) =>
  isOfType(reward, E_COUPON_REWARD, reward.couponId),
)

export const checkIsEventReward = rule('checkIsEventReward', null, (reward: RewardIdentity) =>
  isOfType(reward, EVENT_REWARD, reward.eventId),
)

/** An e-coupon that is valid in all malls, with a common stock. */
export const checkIsEGiftCert = rule(
  'checkIsEGiftCert',
  null,
  (reward: PointCashRewardRecord) =>
    checkIsCouponReward(reward) === true &&
    reward.mallId === MASTER_LEVEL_MALL_ID &&
    reward.inventoryMode === INVENTORY_MODE_SUPER,
)

/** A list may begin with the flagship mall's own offer, which is not a reward. */
export const checkIsZarvoReward = rule(
  'checkIsZarvoReward',
  null,
  (item: { zarvoRewardId?: unknown }) => Boolean(item.zarvoRewardId),
)

/** Whether it costs points, with or without money. Flash deals don't. */
export const checkIsPointCashReward = rule(
  'checkIsPointCashReward',
  null,
  ({ type, redeemType }: PointCashRewardRecord) =>
    [type, redeemType].some(way => way === POINT_AND_CASH_REWARD || way === BONUS_POINT_REWARD),
)

export const checkIsRecommended = rule(
  'checkIsRecommended',
  null,
  ({ hotpick, isHotpick }: PointCashRewardRecord) => Boolean(hotpick ?? isHotpick),
)

/** The id for loading, bookmarking and sharing the reward. */
export const getPointCashRewardId = rule(
  'getPointCashRewardId',
  '',
  (reward: RewardIdentity): string | number => {
    const { rewardId = '', eventId, giftId, couponId } = reward
    if (checkIsEventReward(reward)) return eventId || rewardId
    if (checkIsGiftReward(reward)) return giftId || rewardId
    return (checkIsCouponReward(reward) && couponId) || rewardId
  },
)

/** Whether the reward can be shown in a card and on a page. */
export const hasKindAndId = (reward: RewardIdentity): boolean =>
  Boolean(getPointCashRewardId(reward)) &&
  [checkIsGiftReward, checkIsCouponReward, checkIsEventReward].some(isOfKind => isOfKind(reward))

/** An id begins with the type of the reward; ids of events are plain numbers. */
export function getPointCashRewardTypeByPointCashRewardId(id: string | number): RewardType {
  const prefix = getPointCashRewardTypeByPointCashRewardIdForLog(id)
  if (prefix === GIFT_ID_PREFIX) return GIFT_REWARD
  return prefix === COUPON_ID_PREFIX ? E_COUPON_REWARD : EVENT_REWARD
}

export const getPointCashRewardTypeByPointCashRewardIdForLog = rule(
  'getPointCashRewardTypeByPointCashRewardIdForLog',
  '',
  (id: string | number) => id.toString().slice(0, 2),
)

/** The lists contain rewards of some categories that must not be shown. */
export function isInHiddenCategory({ couponCategoryId, giftCategoryId }: RewardIdentity): boolean {
  return /1101$/.test(String(couponCategoryId || giftCategoryId || ''))
}
