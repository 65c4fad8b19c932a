import type { Patience } from '@/features/account/confirmation/sendOnce'
import { readEnrolmentIds } from '@/features/events/enrolment/readEnrolmentIds'
import { getBuyerType } from '@/features/payment/gateway/paymentUtils'
import type { RegisteredCard } from '@/features/payment/gateway/registeredCard'
import type { EnrollInfo, RedeemInfo } from '@/features/redemption/redeemForm'
import type { TierRedemption } from '@/features/rewards/catalogue/pointCashRewardService'
import {
  POINT_CASH_ID_FIELD,
  retrieveTextByFieldTagAndType,
} from '@/features/rewards/pointCashRewardUtil/rewardTexts'
import {
  E_COUPON_REWARD,
  EVENT_REWARD,
  POINT_ONLY_MEMBER_ACTION_TRIGGER,
} from '@/features/rewards/pointCashRewardUtil/rewardTypes'
import { readRedemptionIds } from './readRedemptionIds'

/** What a member has confirmed. */
export type RedemptionOrder<Item = RedeemInfo | EnrollInfo> = {
  item: Item
  password: string
  loginToken: string
  /** The hotel calls the member to book the room. */
  wantsCall: boolean
  /** Pays what is due in money, unless WeChat does. */
  selectedCard?: RegisteredCard | null
  isCallFromWeChat?: boolean
}

/** How it has gone. */
export type RedemptionResult = {
  /** Otherwise it goes on at a bank or in WeChat, or has failed. */
  isDone: boolean
  /** Why it has failed, where nothing else has told the member. */
  text?: string
  /** The failure counts for the reports. */
  isReported?: boolean
}

/** The id under which the service takes a gift, an e-coupon or an event. */
export const getItemId = ({ pointCashReward, rewardType }: RedeemInfo | EnrollInfo) =>
  retrieveTextByFieldTagAndType(pointCashReward, POINT_CASH_ID_FIELD, rewardType) ?? ''

/** For `sendOnce`: how to find out what the member has got already. */
export function getRecordsOf({ item, loginToken }: RedemptionOrder) {
  const id = getItemId(item)
  return {
    loginToken,
    subject: `reward ${id}`,
    readIds: (options?: Patience) =>
      item.rewardType === EVENT_REWARD
        ? readEnrolmentIds(item.selectedEventSessionId, loginToken, options)
        : readRedemptionIds(id, loginToken, options),
  }
}

export const getCallTrigger = ({ item, wantsCall }: RedemptionOrder) =>
  wantsCall && item.rewardType === E_COUPON_REWARD
    ? { memberActionTrigger: POINT_ONLY_MEMBER_ACTION_TRIGGER }
    : undefined

/** The same for all ways of paying. */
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
