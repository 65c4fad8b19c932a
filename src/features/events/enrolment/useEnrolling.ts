import { isRefusal } from '@/core/requests/refusalText'
import { answered } from '@/core/runWorkers'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { actionCreators } from '@/features/events/eventActions'
import type { EventSession } from '@/features/events/eventHelpers'

/** Returns the refusal if there is one, and fails without an answer. */
export function useEnrolling(sessionId: EventSession['eventSessionId'], qty: number) {
  const dispatch = useAppDispatch()
  const vipLanguage = useAppSelector(state => state.settings.vipLanguage)

  return async function enrol(password: string, loginToken: string) {
    const form = { sessionId, qty, password }
    const answer = await answered(dispatch(actionCreators.enroll(form, vipLanguage, loginToken)))
    const reply = answer?.payload
    // A reply that is neither a success nor a refusal counts as none.
    if (!isRefusal(reply)) throw reply
    return reply.status === 'S000' ? undefined : reply
  }
}
