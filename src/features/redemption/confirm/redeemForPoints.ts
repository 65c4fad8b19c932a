import { i18n } from '@/core/language/i18n'
import { getAlertText, isRefusal } from '@/core/requests/refusalText'
import type { ResponseEnvelope } from '@/core/requests/request'
import { store } from '@/core/state'
import { ARRIVED, sendOnce } from '@/features/account/confirmation/sendOnce'
import { actionCreators as profileActions } from '@/features/account/profile/memberProfileActions'
import type { RedeemInfo } from '@/features/redemption/redeemForm'
import {
  type PointsRedemption,
  PointCashRewardService as service,
} from '@/features/rewards/catalogue/pointCashRewardService'
import { EVENT_REWARD, GIFT_REWARD } from '@/features/rewards/pointCashRewardUtil/rewardTypes'
import {
  createTierRedemption,
  getCallTrigger,
  getItemId,
  getRecordsOf,
  type RedemptionOrder,
  type RedemptionResult,
} from './redemptionOrder'

/** A gift, an e-coupon or places at an event, for nothing but points. */
export function redeemForPoints(order: RedemptionOrder): Promise<RedemptionResult> {
  const { rewardType } = order.item
  const body = createPointsRedemption(order)
  const send = () =>
    service.postRedeemBonusPointPointCashRewardRedemptionRequest(body, rewardType, order.loginToken)
  return redeem(order, send, rewardType !== EVENT_REWARD)
}

/** One of the ways to pay for a reward that costs no money. */
export function redeemTier(order: RedemptionOrder<RedeemInfo>): Promise<RedemptionResult> {
  const body = createTierRedemption(order)
  const send = () =>
    service.postRedeemBonusPointWithCashPointCashRewardRedemptionRequest(
      body,
      order.item.rewardType,
      order.loginToken,
    )
  return redeem(order, send, false)
}

function createPointsRedemption(order: RedemptionOrder): PointsRedemption {
  const { item, password } = order
  const common = { qty: item.requireQuantity, password }
  if (item.rewardType === EVENT_REWARD) return { ...common, sessionId: item.selectedEventSessionId }
  const [id, mallId] = [String(getItemId(item)), item.selectedMallId]
  return item.rewardType === GIFT_REWARD
    ? { ...common, mallId, giftId: id }
    : { ...common, mallId, couponId: id, ...getCallTrigger(order) }
}

async function redeem(
  order: RedemptionOrder,
  send: () => Promise<ResponseEnvelope>,
  isReported: boolean,
): Promise<RedemptionResult> {
  try {
    const reply = await sendOnce({ ...getRecordsOf(order), send })
    if (reply === ARRIVED) return { isDone: true }
    if (reply.status !== 'S000') return { isDone: false, text: getAlertText(reply), isReported }
    store.dispatch(profileActions.getMemberProfile(order.loginToken))
    return { isDone: true }
  } catch (failure) {
    const text = isRefusal(failure) ? getAlertText(failure) : i18n.t('txt_internet_checking_msg')
    return { isDone: false, text }
  }
}
