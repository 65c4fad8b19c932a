import type { Patience } from '@/core/requests/request'
import { compareRecords, type SpendingOrder } from '@/features/account/spending/spendOnce'
import { findPaymentRecord } from '@/features/cards/gateway/findPaymentRecord'
import { readRedemptions } from '@/features/redemption/giftWallet/readRedemptions'

/** For `useSpending`: a gift or an e-coupon, whatever is paid for it. */
export function getRewardSpending(
  rewardId: string | number,
  loginToken: string,
  { costsMoney = false } = {},
): SpendingOrder {
  const id = String(rewardId)
  async function readIds(patience: Patience) {
    const redemptions = await readRedemptions(loginToken, patience)
    const ofReward = redemptions.filter(redemption => redemption.rewardId === id)
    return ofReward.map(redemption => String(redemption.rewardRedemptionTransactionId))
  }
  return {
    kind: 'reward',
    id,
    readIds,
    async findOutcome(note) {
      if (note.weChat) return (await findPaymentRecord('reward', note.weChat.reference)).outcome
      const outcome = await compareRecords(note, readIds)
      // A card is charged first, and its reward may come late: that there is none proves nothing.
      return costsMoney && outcome === 'notDone' ? 'unknown' : outcome
    },
  }
}
