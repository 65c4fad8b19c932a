import type { Bought } from '@/features/account/spending/bought'
import type { SpendingOrder } from '@/features/account/spending/useSpending'
import { getBuyerType } from '@/features/cards/gateway/paymentUtils'
import type { RegisteredCard } from '@/features/cards/gateway/registeredCard'
import { getEventSpending } from '@/features/events/enrolment/eventSpending'
import type { EnrollInfo, RedeemInfo } from '@/features/payment/redeemForm'
import type { TierRedemption } from '@/features/rewards/catalogue/pointCashRewardService'
import {
  POINT_CASH_ID_FIELD,
  POINT_CASH_NAME_FIELD,
  retrieveTextByFieldTagAndType,
} from '@/features/rewards/pointCashRewardUtil/rewardTexts'
import {
  E_COUPON_REWARD,
  EVENT_REWARD,
  POINT_ONLY_MEMBER_ACTION_TRIGGER,
} from '@/features/rewards/pointCashRewardUtil/rewardTypes'
import { getRewardSpending } from './rewardSpending'

export type RedemptionOrder<Item = RedeemInfo | EnrollInfo> = {
  item: Item
  password: string
  loginToken: string
  /** Whether the hotel should call the member to book the room. */
  wantsCall: boolean
  /** Used for the amount of money, unless WeChat is. */
  selectedCard?: RegisteredCard | null
  isCallFromWeChat?: boolean
}

export type RedemptionRefusal = {
  /** Of the member service, which may have failed after it had taken the points. */
  status?: string
  /** Missing if the reason has been shown already. */
  text?: string
  isReported?: boolean
}

/** The id under which the service takes a gift, an e-coupon or an event. */
export const getItemId = ({ pointCashReward, rewardType }: RedeemInfo | EnrollInfo) =>
  retrieveTextByFieldTagAndType(pointCashReward, POINT_CASH_ID_FIELD, rewardType) ?? ''

export function getSpending({ item, loginToken }: RedemptionOrder): SpendingOrder {
  if (item.rewardType === EVENT_REWARD) {
    return getEventSpending(item.selectedEventSessionId, loginToken)
  }
  return getRewardSpending(getItemId(item), loginToken)
}

export const getBought = ({ pointCashReward, rewardType }: RedeemInfo | EnrollInfo): Bought => ({
  name: retrieveTextByFieldTagAndType(pointCashReward, POINT_CASH_NAME_FIELD, rewardType) ?? '',
  picture: pointCashReward.image,
})

export const getCallTrigger = ({ item, wantsCall }: RedemptionOrder) =>
  wantsCall && item.rewardType === E_COUPON_REWARD
    ? { memberActionTrigger: POINT_ONLY_MEMBER_ACTION_TRIGGER }
    : undefined

/** The part of the request that all payment methods share. */
export function createTierRedemption(order: RedemptionOrder<RedeemInfo>): TierRedemption {
  const { item, password } = order
  return {
    rewardId: getItemId(item),
    rewardType: item.rewardType,
    mallId: item.selectedMallId,
    qty: item.requireQuantity,
    tier: item.selectedRedeemBonusPointWithCashTier,
    password,
    buyerType: getBuyerType(),
    ...getCallTrigger(order),
  }
}
