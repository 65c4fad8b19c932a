import { isRefusal } from '@/core/requests/refusalText'
import { answered } from '@/core/runWorkers'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { actionCreators } from '@/features/events/eventActions'
import type { EventSession } from '@/features/events/eventHelpers'

/** Sends an enrolment for some persons. Answers with a refusal, and fails where no answer has come. */
export function useEnrolling(sessionId: EventSession['eventSessionId'], qty: number) {
  const dispatch = useAppDispatch()
  const vipLanguage = useAppSelector(state => state.settings.vipLanguage)

  return async function enrol(password: string, loginToken: string) {
    const form = { sessionId, qty, password }
    const answer = await answered(dispatch(actionCreators.enroll(form, vipLanguage, loginToken)))
    const reply = answer?.payload
    // An answer that says neither is as good as none.
    if (!isRefusal(reply)) throw reply
    return reply.status === 'S000' ? undefined : reply
  }
}
