import type { Patience } from '@/core/requests/request'
import { store } from '@/core/state'
import type { SpendingOrder } from '@/features/account/spending/useSpending'
import { eventService } from '@/features/events/records/eventService'

/** The ids of the member's enrolments for a session. Fails with the service's reply if there is no list. */
async function readEnrolmentIds(sessionId: string, loginToken: string, patience: Patience) {
  const { vipLanguage } = store.getState().settings
  const reply = await eventService.fetchMyEvents(vipLanguage, loginToken, patience)
  // eslint-disable-next-line @typescript-eslint/only-throw-error -- a refusal, as requests fail with it
  if (reply.status !== 'S000') throw reply
  const { eventEnrollmentHistoryList: entries = [] } = reply.content
  return entries
    .filter(entry => String(entry.eventSessionId) === sessionId)
    .map(entry => String(entry.eventRedemptionTransactionId))
}

export function getEventSpending(sessionId: number | string, loginToken: string): SpendingOrder {
  const id = String(sessionId)
  return { kind: 'event', id, readIds: patience => readEnrolmentIds(id, loginToken, patience) }
}
