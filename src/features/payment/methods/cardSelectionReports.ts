import { FirebaseService } from '@/core/reports/analytics'
import { trackClick, trackPageView } from '@/core/reports/tracking'
import { getMemberId } from '@/core/session/session'
import { store } from '@/core/state'
import { getCardBrandForLog } from '@/features/cards/gateway/paymentUtils'
import type { RegisteredCard } from '@/features/cards/gateway/registeredCard'
import type { RedeemForm, RedeemInfo } from '@/features/payment/redeemForm'
import { getPointCashRewardId } from '@/features/rewards/pointCashRewardUtil/rewardKinds'
import {
  E_COUPON_REWARD,
  INVENTORY_MODE_SUPER,
} from '@/features/rewards/pointCashRewardUtil/rewardTypes'

function describeKind({ rewardType, pointCashReward }: RedeemInfo, gift: 'GG' | 'G') {
  if (rewardType !== E_COUPON_REWARD) return gift
  return pointCashReward.inventoryMode === INVENTORY_MODE_SUPER ? 'EC' : E_COUPON_REWARD
}

/** For a food order, only taps are reported. */
export const cardSelectionReports = {
  /** The report's name is different for gifts. */
  view(form: RedeemForm | undefined, gift: 'GG' | 'G') {
    if (!form?.redeemInfo) return
    const { rewardType, pointCashReward } = form.redeemInfo
    const { couponName, giftName } = pointCashReward
    trackPageView('reward_card_select', {
      mallId: store.getState().details.selectedMall,
      'rewards.rewardType': describeKind(form.redeemInfo, gift),
      'rewards.rewardID': getPointCashRewardId(pointCashReward),
      'rewards.rewardName': (rewardType === E_COUPON_REWARD ? couponName : giftName) ?? '',
    })
  },
  visit(form: RedeemForm | undefined) {
    if (!form?.redeemInfo) return
    const { rewardType, pointCashReward, selectedMallId } = form.redeemInfo
    const { couponId, giftId } = pointCashReward
    const rewardId = (rewardType === E_COUPON_REWARD ? couponId : giftId) ?? ''
    const visit = [String(getMemberId()), rewardId, selectedMallId, rewardType]
    FirebaseService.logEvent('reward_card_select', visit.join('_'))
  },
  selectCard(card: RegisteredCard) {
    trackClick('reward_bind_card_click', {
      'action.event': 'reward_bindcard',
      'payment.paymentType': getCardBrandForLog(card),
    })
  },
  /** 1 stands for a Visa card or Mastercard, 2 for UnionPay. */
  addCard(kind: 1 | 2) {
    FirebaseService.logEvent('reward_bind_card_click', `${getMemberId()}_${kind}`)
  },
}
