import { useEffect, useEffectEvent, useState } from 'react'
import { useLanguage } from '@/core/language/useLanguage'
import { findRefusal } from './refusalText'
import type { Patience, ResponseEnvelope } from './request'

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
 * Sends the request when the screen opens, by `reload`, and after a change of the language. Only the newest
 * request counts, and content stays until its answer. `onAnswer` is called for refusals as well.
 */
export function useReply<Content>(
  ask: (patience: Patience) => Promise<ResponseEnvelope<Content | null>>,
  onAnswer?: (answer: Answer<Content>) => void,
) {
  const language = useLanguage()
  /** Each new object sends the request again. */
  const [request, setRequest] = useState<{ language: string } & Patience>({ language })
  if (request.language !== language) setRequest({ language })
  const [answer, setAnswer] = useState<Answer<Content> & { to?: object }>({})

  const send = useEffectEvent(() => readAnswer(ask({ isSilent: request.isSilent })))
  const receive = useEffectEvent((received: Answer<Content>) => {
    const isKept = request.isSilent && received.error
    setAnswer({ ...(isKept ? answer : { content: answer.content, ...received }), to: request })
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
    /** The last error, which stays while the next request runs. */
    error: answer.error,
    isLoading: answer.to !== request,
    reload: () => setRequest({ language }),
    /** The same when nobody has asked for it: no alert opens, and a failure changes nothing. */
    refresh: () => setRequest({ language, isSilent: true }),
  }
}
