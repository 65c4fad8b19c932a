import type { Patience } from '@/core/requests/request'
import type { RedemptionHistoryRecord } from './redemptionHistoryRecord'
import { redemptionHistoryService } from './redemptionHistoryService'

/** All rewards that the member has redeemed. Throws the service's reply if it is a refusal. */
export async function readRedemptions(
  loginToken: string,
  patience: Patience,
): Promise<RedemptionHistoryRecord[]> {
  const { postRetrieveRedemptionHistory } = redemptionHistoryService
  const noFlags = [false, false, false, false] as const
  const reply = await postRetrieveRedemptionHistory(loginToken, 'R', ...noFlags, patience)
  // eslint-disable-next-line @typescript-eslint/only-throw-error -- a refusal, as requests fail with it
  if (reply.status !== 'S000') throw reply
  return Object.values(reply.content).flat()
}
