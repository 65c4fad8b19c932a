import type { EventSession } from '@/features/events/eventHelpers'
import {
  FIRST_TIER,
  getRequireBonusPointBySelectedRedeemBonusPointWithCashTier,
  getRequireCashBySelectedRedeemBonusPointWithCashTier,
  roundToCents,
} from '@/features/rewards/pointCashRewardUtil/rewardPrices'
import type { PointCashRewardRecord } from '@/features/rewards/pointCashRewardUtil/rewardRecord'
import {
  POINT_CASH_NAME_FIELD,
  retrieveTextByFieldTagAndType,
} from '@/features/rewards/pointCashRewardUtil/rewardTexts'
import {
  type E_COUPON_REWARD,
  EVENT_REWARD,
  type GIFT_REWARD,
} from '@/features/rewards/pointCashRewardUtil/rewardTypes'

/** A gift or an e-coupon as it was chosen. */
export type RedeemInfo = {
  rewardType: typeof GIFT_REWARD | typeof E_COUPON_REWARD
  pointCashReward: PointCashRewardRecord
  /** Where it is collected or used; 0 for an e-gift certificate, which counts in all malls. */
  selectedMallId: number
  requireQuantity: number
  /** Says how a reward for points and money is paid. */
  selectedRedeemBonusPointWithCashTier: string
}

/** Places at an event as they were chosen. */
export type EnrollInfo = {
  rewardType: typeof EVENT_REWARD
  pointCashReward: PointCashRewardRecord
  /** Persons. */
  requireQuantity: number
  selectedEventSessionId: EventSession['eventSessionId']
  /** The event's own. */
  selectedMallId: number
}

/** What a member is about to have. It goes unchanged through the login and the payment pages. */
export type RedeemForm =
  | { redeemInfo: RedeemInfo; enrollInfo?: undefined }
  | { enrollInfo: EnrollInfo; redeemInfo?: undefined }

/** What the page of a reward hands on, through the payment pages, to the one that redeems. */
export type RedemptionParams = {
  redeemForm: RedeemForm
  /** Opens in the place of the payment pages. */
  nextRouteToReplace: 'PointCashRewardRedeemConfirm'
  /** What is due in Hong Kong dollars. */
  requirePrice?: number
  redeemItemTitle?: string
}

/** What a form holds, as far as it counts for the price. */
type Choice = Pick<RedeemInfo | EnrollInfo, 'rewardType' | 'pointCashReward' | 'requireQuantity'> &
  Partial<Pick<RedeemInfo, 'selectedRedeemBonusPointWithCashTier'>>

/**
 * What all pieces or persons cost together, in points and in Hong Kong dollars:
 *
 *     const { points, cash } = getAmountsDue(redeemForm.redeemInfo ?? redeemForm.enrollInfo)
 */
export function getAmountsDue({
  rewardType,
  pointCashReward: reward,
  requireQuantity: quantity,
  selectedRedeemBonusPointWithCashTier: tier = FIRST_TIER,
}: Choice): { points: number; cash: number } {
  if (rewardType === EVENT_REWARD) {
    return { points: (reward.bonusPointRequired ?? 0) * quantity, cash: 0 }
  }
  return {
    points: getRequireBonusPointBySelectedRedeemBonusPointWithCashTier(reward, tier) * quantity,
    cash: roundToCents(
      getRequireCashBySelectedRedeemBonusPointWithCashTier(reward, tier) * quantity,
    ),
  }
}

/** What leads a form on: over the payment pages, if money is due. */
export function toRedemptionParams(
  redeemForm: RedeemForm,
): RedemptionParams & { requirePrice: number } {
  const item = redeemForm.redeemInfo ?? redeemForm.enrollInfo
  const { pointCashReward, rewardType } = item
  return {
    redeemForm,
    nextRouteToReplace: 'PointCashRewardRedeemConfirm',
    requirePrice: getAmountsDue(item).cash,
    redeemItemTitle: retrieveTextByFieldTagAndType(
      pointCashReward,
      POINT_CASH_NAME_FIELD,
      rewardType,
    ),
  }
}
