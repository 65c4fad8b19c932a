import { numberOf } from '../../core/bodies'
import type { Context } from '../../core/context'
import type { Refusal } from '../../core/replies'
import { addPayment, type Payment } from '../../world/payments'
import { findProblem, redeem, type Redeemer, type RedemptionOrder } from '../member/redemptions'

/** Creates the payment for a reward, or returns a refusal. */
export function sellReward(
  order: RedemptionOrder,
  redeemer: Redeemer,
  context: Context,
): Payment | Refusal {
  const problem = findProblem(order, redeemer, context)
  if (problem) return problem
  return addPayment(context.world, {
    memberId: redeemer.member.memberId,
    title: order.reward.name,
    amount: toDollars((order.dollars ?? 0) * (numberOf(redeemer.fields, 'qty') ?? 1)),
    deliver: () => redeem(order, redeemer, context) === null,
  })
}

/** Removes rounding errors: three times HK$19.9 is HK$59.7. */
const toDollars = (amount: number) => Math.round(amount * 100) / 100
