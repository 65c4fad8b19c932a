import type { Patience } from '@/core/requests/request'
import type { SpendingNote } from '@/features/account/spending/spendingNotes'
import type { SpendingOrder, SpendingOutcome } from '@/features/account/spending/useSpending'
import { findPaymentRecord } from '@/features/cards/gateway/findPaymentRecord'
import { readRedemptions } from '@/features/redemption/giftWallet/readRedemptions'

export async function findRewardOutcome({ weChat }: SpendingNote): Promise<SpendingOutcome> {
  const isPaid = weChat && (await findPaymentRecord('reward', weChat.reference)).isPaid
  return isPaid ? 'done' : 'unknown'
}

/** The order for `useSpending`: a gift or an e-coupon, whatever the payment method. */
export function getRewardSpending(rewardId: string | number, loginToken: string): SpendingOrder {
  const id = String(rewardId)
  async function readIds(patience: Patience) {
    const redemptions = await readRedemptions(loginToken, patience)
    const ofReward = redemptions.filter(redemption => redemption.rewardId === id)
    return ofReward.map(redemption => String(redemption.rewardRedemptionTransactionId))
  }
  return { kind: 'reward', id, readIds, findOutcome: findRewardOutcome }
}
