import { useState } from 'react'

/**
 * The last answer for as long as the same is asked again, when its slice is empty. Null until there
 * was one, and again once the question is about something else.
 */
export function useLastAnswer<Answer>(answer: Answer | null, subject: unknown): Answer | null {
  const [last, setLast] = useState({ answer, subject })
  const current = subject === last.subject ? (answer ?? last.answer) : answer
  if (current !== last.answer || subject !== last.subject) setLast({ answer: current, subject })
  return current
}
