import type { SpendingTransaction } from '@/core/member/memberReplies'
import type { SpendingTier } from '@/features/parking/rules/parkingGifts'

/** The free hours for one receipt, or for two together. */
export type RedeemChoice = {
  receipt1: SpendingTransaction
  receipt2: SpendingTransaction | null
  sum_amount: number
  redeem_hour: SpendingTier
}

const amountOf = ({ receiptList }: SpendingTransaction) => receiptList[0]?.amount ?? 0

const isEligible = ({ claimedFreeParking, status, receiptList }: SpendingTransaction) =>
  claimedFreeParking === false && status === 'A' && receiptList.length > 0

/** All single receipts and all pairs, the cheapest first. */
function combine(receipts: readonly SpendingTransaction[]) {
  const single = (receipt1: SpendingTransaction) => ({
    receipt1,
    receipt2: null,
    sum_amount: amountOf(receipt1),
  })
  const pair = (receipt1: SpendingTransaction, receipt2: SpendingTransaction) => ({
    receipt1,
    receipt2,
    sum_amount: amountOf(receipt1) + amountOf(receipt2),
  })
  return receipts
    .flatMap((receipt, place) => [
      single(receipt),
      ...receipts.slice(place + 1).map(other => pair(receipt, other)),
    ])
    .sort((one, other) => one.sum_amount - other.sum_amount)
}

/** The most free hours that the receipts are enough for, using as little spending as possible. */
export function checkReceiptsRedeemHour(
  receipts: readonly SpendingTransaction[],
  redeemHoursList: readonly SpendingTier[] | null,
): RedeemChoice | undefined {
  const candidates = combine(receipts.filter(isEligible))
  const tiers = [...(redeemHoursList ?? [])].sort(
    (one, other) => other.carParkRedeemHours - one.carParkRedeemHours,
  )
  for (const redeem_hour of tiers) {
    const choice = candidates.find(
      ({ sum_amount }) => sum_amount >= redeem_hour.carParkMinSpendingAmount,
    )
    if (choice) return { ...choice, redeem_hour }
  }
  return undefined
}
