import type { MemberId } from '@/core/member/memberReplies'
import { type Elsewhere, useSpending } from '@/features/account/spending/useSpending'
import type { RewardPaymentReply } from '@/features/cards/gateway/paymentGatewayService'
import { findOrderOutcome, hasAgreed, showPaidMeal } from './foodOrder'

type Reply = RewardPaymentReply & { responseRedirectUrl?: string }

/**
 * Pays for a food order, but not twice, and then continues with it. `pay` returns the gateway's reply, or how
 * to continue at a bank or in WeChat. A refusal is returned, and the page has to show it.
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
