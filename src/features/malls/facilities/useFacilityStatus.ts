import { useEffect, useState } from 'react'
import { getCurrentTimeWithFormat } from '@/core/values/dates'
import { type FacilityEntry, SmartToiletService, type SuspensionEntry } from './smartToiletService'

type Question = { gId: number }

type Answer = {
  /** The question that it answers. */
  question: Question | null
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
export function useFacilityStatus(question: Question) {
  const [answer, setAnswer] = useState(noAnswer)

  useEffect(() => {
    let isNewest = true
    // What a reply leaves out stays as it was, unless that was another mall's.
    const keep = (change: (last: Answer) => Answer) =>
      isNewest && setAnswer(last => change(last.question?.gId === question.gId ? last : noAnswer))
    SmartToiletService.getUserQueueRequest(question.gId)
      .then(({ Result, Status }) =>
        keep(({ suspensions }) => ({
          question,
          facilities: Result.data,
          suspensions: Status ?? suspensions,
          updatedAt: getCurrentTimeWithFormat(),
        })),
      )
      .catch((error: unknown) => keep(last => ({ ...last, question, facilities: [], error })))
    return () => {
      isNewest = false
    }
  }, [question])

  const isLoading = answer.question !== question
  return { ...answer, facilities: isLoading ? [] : answer.facilities, isLoading }
}
