import { useEffect, useState } from 'react'
import { getCurrentTimeWithFormat } from '@/core/values/dates'
import {
  type FacilityEntry,
  type FacilityStatusReply,
  SmartToiletService,
  type SuspensionEntry,
} from './smartToiletService'

type Answer = {
  /** The question that it answers. */
  question: object | null
  facilities: readonly FacilityEntry[]
  suspensions: readonly SuspensionEntry[]
  /** When the last load succeeded. */
  updatedAt?: string
  error?: unknown
}

const noAnswer: Answer = { question: null, facilities: [], suspensions: [] }

/**
 * How busy the facilities of a group are. Each new question object asks anew, and an answer to an older
 * one is dropped.
 */
export function useFacilityStatus(question: { gId: number }) {
  const [answer, setAnswer] = useState(noAnswer)

  useEffect(() => {
    let isNewest = true
    const keep = (change: (last: Answer) => Answer) => isNewest && setAnswer(change)
    SmartToiletService.getUserQueueRequest(question.gId).then(
      ({ Result, Status }: FacilityStatusReply) =>
        keep(({ suspensions }) => ({
          question,
          facilities: Result?.data ?? [],
          suspensions: Status ?? suspensions,
          updatedAt: getCurrentTimeWithFormat(),
        })),
      (error: unknown) => keep(last => ({ ...last, question, facilities: [], error })),
    )
    return () => {
      isNewest = false
    }
  }, [question])

  const isLoading = answer.question !== question
  return { ...answer, facilities: isLoading ? [] : answer.facilities, isLoading }
}
