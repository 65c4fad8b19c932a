import { isRefusal } from '@/core/requests/refusalText'
import { answered } from '@/core/runWorkers'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { confirmOnce, type Patience } from '@/features/account/confirmation/sendOnce'
import type { Outcome } from '@/features/account/confirmation/useConfirmation'
import { actionCreators, enrolment } from '@/features/events/eventActions'
import { readEnrolmentIds } from './readEnrolmentIds'

/** Sends an enrolment for some persons, and no second one while nobody knows what came of the first. */
export function useEnrolling(sessionId: number, qty: number) {
  const dispatch = useAppDispatch()
  const vipLanguage = useAppSelector(state => state.settings.vipLanguage)

  return async function enrol(password: string, loginToken: string): Promise<Outcome> {
    async function send() {
      const form = { sessionId, qty, password }
      const answer = await answered(dispatch(actionCreators.enroll(form, vipLanguage, loginToken)))
      if (enrolment.loaded.match(answer)) return undefined
      const failure = answer?.payload
      if (isRefusal(failure)) return failure
      throw failure
    }
    const readIds = (patience?: Patience) => readEnrolmentIds(sessionId, loginToken, patience)
    return confirmOnce({ loginToken, subject: `event ${sessionId}`, readIds, send })
  }
}
