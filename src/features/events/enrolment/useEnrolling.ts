import { isRefusal } from '@/core/requests/refusalText'
import { answered } from '@/core/runWorkers'
import { useAppDispatch, useAppSelector } from '@/core/state'
import type { Outcome } from '@/features/account/confirmation/useConfirmation'
import { actionCreators as profileActions } from '@/features/account/profile/memberProfileActions'
import { actionCreators, enrolment } from '@/features/events/eventActions'
import { eventService } from '@/features/events/records/eventService'

const inSilence = { notShowTimeOutDialog: true, customTimeout: 5000 }

/**
 * An enrolment whose answer was lost, and the ones that the member had before it. It outlives the page:
 * who has left that comes back to try again.
 */
let doubt: { loginToken: string; sessionId: number; earlierIds: string[] } | undefined

/**
 * Sends an enrolment. When its answer is lost, nobody knows whether the points are gone: then the
 * member's enrolments tell, before anything is sent again.
 */
export function useEnrolling(sessionId: number, qty: number) {
  const dispatch = useAppDispatch()
  const vipLanguage = useAppSelector(state => state.settings.vipLanguage)

  async function readEnrolments(loginToken: string, options?: typeof inSilence) {
    try {
      const reply = await eventService.fetchMyEvents(vipLanguage, loginToken, options)
      if (reply.status !== 'S000') return { failure: reply }
      const entries = reply.content?.eventEnrollmentHistoryList ?? []
      const ofSession = entries.filter(entry => Number(entry.eventSessionId) === sessionId)
      return { ids: ofSession.map(entry => entry.eventRedemptionTransactionId) }
    } catch (failure) {
      return { failure }
    }
  }

  /** Whether the enrolment in doubt, if there is one, is among the member's. */
  function hasCome(ids: string[], loginToken: string) {
    if (doubt?.loginToken !== loginToken || doubt.sessionId !== sessionId) return false
    const { earlierIds } = doubt
    if (ids.every(id => earlierIds.includes(id))) return false
    doubt = undefined
    dispatch(profileActions.getMemberProfile(loginToken))
    return true
  }

  return async function enrol(password: string, loginToken: string): Promise<Outcome> {
    const { ids: earlierIds, failure: unreadable } = await readEnrolments(loginToken)
    // Whoever can't be told what has come of an enrolment pays for none.
    if (!earlierIds) return { isDone: false, failure: unreadable }
    if (hasCome(earlierIds, loginToken)) return { isDone: true }

    // It never came: what the member has from now on is another one.
    doubt = undefined
    const form = { sessionId, qty, password }
    const answer = await answered(dispatch(actionCreators.enroll(form, vipLanguage, loginToken)))
    if (enrolment.loaded.match(answer)) return { isDone: true }
    const failure = answer?.payload
    if (isRefusal(failure)) return { isDone: false, failure }
    doubt = { loginToken, sessionId, earlierIds }
    const { ids } = await readEnrolments(loginToken, inSilence)
    return ids && hasCome(ids, loginToken) ? { isDone: true } : { isDone: false, failure }
  }
}
