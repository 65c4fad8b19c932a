import { useEffect, useState } from 'react'
import { getCurrentTimeWithFormat } from '@/core/values/dates'
import { type FacilityEntry, SmartToiletService, type SuspensionEntry } from './smartToiletService'

type Question = { gId: number }

type Answer = {
  /** The question to which this is the answer. */
  question: Question | null
  facilities: readonly FacilityEntry[]
  suspensions: readonly SuspensionEntry[]
  /** The time of the last successful request. */
  updatedAt?: string
  error?: unknown
}

const noAnswer: Answer = { question: null, facilities: [], suspensions: [] }

/** Each new question object sends the requests again, and answers to an older one are ignored. */
export function useFacilityStatus(question: Question) {
  const [answer, setAnswer] = useState(noAnswer)

  useEffect(() => {
    let isNewest = true
    // Fields that are missing in a reply keep their last values, unless these are from another mall.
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
