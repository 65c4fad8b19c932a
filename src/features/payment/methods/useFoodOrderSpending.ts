import type { MemberId } from '@/core/member/memberReplies'
import { type Elsewhere, useSpending } from '@/features/account/spending/spendOnce'
import type { RewardPaymentReply } from '@/features/cards/gateway/paymentGatewayService'
import { findOrderOutcome, hasAgreed, showPaidMeal } from './foodOrder'

type Reply = RewardPaymentReply & { responseRedirectUrl?: string }

/**
 * Pays a food order once, and leads on from it. `pay` answers as the gateway does, or with the way on to a
 * bank or to WeChat. A refusal comes back for the page to tell.
 */
export function useFoodOrderSpending() {
  const spend = useSpending()

  return async (
    orderReferenceNum: string,
    pay: (memberId: MemberId) => Promise<Reply | Elsewhere>,
  ): Promise<Reply | undefined> => {
    let redirectUrl: string | undefined
    const findOutcome = findOrderOutcome
    const order = { kind: 'meal', id: orderReferenceNum, findOutcome } as const
    const answer = await spend<Reply>(order, async memberId => {
      const reply = await pay(memberId)
      if ('goOn' in reply || !hasAgreed(reply)) return reply
      redirectUrl = reply.responseRedirectUrl
    })
    if (answer === 'told') return undefined
    if (answer === 'done' || answer === 'doneBefore') {
      return void (await showPaidMeal(orderReferenceNum, redirectUrl))
    }
    return answer
  }
}
