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

export type RedeemInfo = {
  rewardType: typeof GIFT_REWARD | typeof E_COUPON_REWARD
  pointCashReward: PointCashRewardRecord
  /** The mall where it is collected or used; 0 for an e-gift certificate, which is valid in all malls. */
  selectedMallId: number
  requireQuantity: number
  /** For a reward that is paid with points and money. */
  selectedRedeemBonusPointWithCashTier: string
}

export type EnrollInfo = {
  rewardType: typeof EVENT_REWARD
  pointCashReward: PointCashRewardRecord
  /** The number of persons. */
  requireQuantity: number
  selectedEventSessionId: EventSession['eventSessionId']
  selectedMallId: number
}

/** What a member is about to redeem or join. The login and the payment pages pass it on unchanged. */
export type RedeemForm =
  | { redeemInfo: RedeemInfo; enrollInfo?: undefined }
  | { enrollInfo: EnrollInfo; redeemInfo?: undefined }

/** The parameters that a reward's page passes through the payment pages to the confirmation. */
export type RedemptionParams = {
  redeemForm: RedeemForm
  /** Replaces the payment pages. */
  nextRouteToReplace: 'PointCashRewardRedeemConfirm'
  /** The amount in Hong Kong dollars. */
  requirePrice?: number
  redeemItemTitle?: string
}

/** The part of a form that decides on the price. */
type Choice = Pick<RedeemInfo | EnrollInfo, 'rewardType' | 'pointCashReward' | 'requireQuantity'> &
  Partial<Pick<RedeemInfo, 'selectedRedeemBonusPointWithCashTier'>>

/** What all pieces or persons cost together, in points and in Hong Kong dollars. */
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

/** The next route of a form: the payment pages first, if money has to be paid. */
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
