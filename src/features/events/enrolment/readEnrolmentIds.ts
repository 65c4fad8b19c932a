import { store } from '@/core/state'
import type { Patience } from '@/features/account/confirmation/sendOnce'
import { eventService } from '@/features/events/records/eventService'

/** The member's enrolments for a session. Fails with what the service has answered instead. */
export async function readEnrolmentIds(
  sessionId: number | string,
  loginToken: string,
  options?: Patience,
): Promise<string[]> {
  const { vipLanguage } = store.getState().settings
  const reply = await eventService.fetchMyEvents(vipLanguage, loginToken, options)
  // eslint-disable-next-line @typescript-eslint/only-throw-error -- a refusal, as requests fail with it
  if (reply.status !== 'S000') throw reply
  const entries = reply.content?.eventEnrollmentHistoryList ?? []
  return entries
    .filter(entry => Number(entry.eventSessionId) === Number(sessionId))
    .map(entry => entry.eventRedemptionTransactionId)
}
