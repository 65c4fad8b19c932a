import type { Patience } from '@/features/account/confirmation/sendOnce'
import { redemptionHistoryService } from '@/features/redemption/giftWallet/redemptionHistoryService'

/** The member's redemptions of a reward. Fails with what the service has answered instead. */
export async function readRedemptionIds(
  rewardId: string | number,
  loginToken: string,
  options?: Patience,
): Promise<string[]> {
  const { postRetrieveRedemptionHistory } = redemptionHistoryService
  const noFlags = [false, false, false, false] as const
  const reply = await postRetrieveRedemptionHistory(loginToken, 'R', ...noFlags, options)
  // eslint-disable-next-line @typescript-eslint/only-throw-error -- a refusal, as requests fail with it
  if (reply.status !== 'S000') throw reply
  const records = Object.values(reply.content ?? {}).flat()
  return records
    .filter(record => record.rewardId === String(rewardId))
    .map(record => String(record.rewardRedemptionTransactionId))
}
