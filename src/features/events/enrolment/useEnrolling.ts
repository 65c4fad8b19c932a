import { useRef } from 'react'
import { isRefusal } from '@/core/requests/refusalText'
import { answered } from '@/core/runWorkers'
import { useAppDispatch, useAppSelector } from '@/core/state'
import type { Outcome } from '@/features/account/confirmation/useConfirmation'
import { actionCreators as profileActions } from '@/features/account/profile/memberProfileActions'
import { actionCreators, enrolment } from '@/features/events/eventActions'
import { eventService } from '@/features/events/records/eventService'

const inSilence = { notShowTimeOutDialog: true, customTimeout: 5000 }

/**
 * Sends an enrolment. When its answer is lost, nobody knows whether the points are gone: then the
 * member's enrolments tell, before anything is sent again.
 */
export function useEnrolling(sessionId: number, qty: number) {
  const dispatch = useAppDispatch()
  const vipLanguage = useAppSelector(state => state.settings.vipLanguage)
  const earlierIds = useRef<string[]>(undefined)
  const isInDoubt = useRef(false)

  async function findIds(loginToken: string, options?: typeof inSilence) {
    const { content } = await eventService.fetchMyEvents(vipLanguage, loginToken, options)
    return content?.eventEnrollmentHistoryList
      ?.filter(entry => Number(entry.eventSessionId) === sessionId)
      .map(entry => entry.eventRedemptionTransactionId)
  }
  const findIdsIfPossible = (loginToken: string) =>
    findIds(loginToken, inSilence).catch(() => undefined)

  function hasCome(ids: string[] | undefined, loginToken: string) {
    const earlier = earlierIds.current
    if (!earlier || !ids?.some(id => !earlier.includes(id))) return false
    dispatch(profileActions.getMemberProfile(loginToken))
    return true
  }

  return async function enrol(password: string, loginToken: string): Promise<Outcome> {
    if (isInDoubt.current) {
      try {
        if (hasCome(await findIds(loginToken), loginToken)) return { isDone: true }
      } catch (failure) {
        return { isDone: false, failure }
      }
    } else {
      earlierIds.current = await findIdsIfPossible(loginToken)
    }

    const form = { sessionId, qty, password }
    const answer = await answered(dispatch(actionCreators.enroll(form, vipLanguage, loginToken)))
    if (enrolment.loaded.match(answer)) return { isDone: true }
    const failure = answer?.payload
    if (isRefusal(failure)) return { isDone: false, failure }
    isInDoubt.current = true
    if (hasCome(await findIdsIfPossible(loginToken), loginToken)) return { isDone: true }
    return { isDone: false, failure }
  }
}
