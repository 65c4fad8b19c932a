import { isRefusal } from '@/core/requests/refusalText'
import { answered } from '@/core/runWorkers'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { ARRIVED, type Patience, sendOnce } from '@/features/account/confirmation/sendOnce'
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
    try {
      const readIds = (options?: Patience) => readEnrolmentIds(sessionId, loginToken, options)
      const subject = `event ${sessionId}`
      const refusal = await sendOnce({ loginToken, subject, readIds, send })
      return !refusal || refusal === ARRIVED
        ? { isDone: true }
        : { isDone: false, failure: refusal }
    } catch (failure) {
      return { isDone: false, failure }
    }
  }
}
