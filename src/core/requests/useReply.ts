import { useEffect, useEffectEvent, useState } from 'react'
import { useLanguage } from '@/core/language/useLanguage'
import { findRefusal } from './refusalText'
import type { ResponseEnvelope } from './request'

type Answer<Content> = { content?: Content; error?: unknown }

async function readAnswer<Content>(
  request: Promise<ResponseEnvelope<Content | null>>,
): Promise<Answer<Content>> {
  try {
    const reply = await request
    const error = findRefusal(reply)
    return error || !reply.content ? { error } : { content: reply.content }
  } catch (error) {
    return { error }
  }
}

/**
 * What a service answers, for a screen that keeps it to itself. It is asked as the screen opens, by
 * `reload`, and anew when the app changes its language; the answer to an older request is dropped. What
 * came before stays until something better comes. `onAnswer` hears of every answer, also of a refusal.
 */
export function useReply<Content>(
  ask: () => Promise<ResponseEnvelope<Content | null>>,
  onAnswer?: (answer: Answer<Content>) => void,
) {
  const language = useLanguage()
  /** Another object asks once more. */
  const [request, setRequest] = useState({ language })
  if (request.language !== language) setRequest({ language })
  const [answer, setAnswer] = useState<Answer<Content> & { to?: object }>({})

  const send = useEffectEvent(() => readAnswer(ask()))
  const receive = useEffectEvent((received: Answer<Content>) => {
    setAnswer({ content: answer.content, ...received, to: request })
    onAnswer?.(received)
  })
  useEffect(() => {
    let isOvertaken = false
    void send().then(received => {
      if (!isOvertaken) receive(received)
    })
    return () => {
      isOvertaken = true
    }
  }, [request])

  return {
    content: answer.content,
    /** What went wrong the last time, also while the next request runs. */
    error: answer.error,
    isLoading: answer.to !== request,
    reload: () => setRequest({ language }),
  }
}
