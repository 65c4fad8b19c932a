import type { RequestKind } from './request'

export const REQUEST_TIMEOUT = 60_000

/**
 * Does work that has to be done in time. Its signal tells it when to give up, but nobody waits for
 * that: on a phone a reply that stops half-way may never end, or end as if it were whole.
 */
export async function withTimeout<Result>(
  timeout: number,
  work: (signal: AbortSignal) => Promise<Result>,
): Promise<Result> {
  const controller = new AbortController()
  let timer: ReturnType<typeof setTimeout> | undefined
  const lateness = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => {
      // The network alert knows a time-out by this code.
      reject(Object.assign(new Error('Connection timed out'), { code: 'ECONNABORTED' }))
    }, timeout)
  })
  try {
    return await Promise.race([work(controller.signal), lateness])
  } catch (error) {
    // Its reply may still be on the way.
    controller.abort()
    throw error
  } finally {
    clearTimeout(timer)
  }
}

/** In milliseconds. On a slow line that lives, the beginning of a reply takes nine seconds at most. */
const LONGEST_SILENCE = 10_000

/** In milliseconds. */
export type Limits = {
  /** For the whole reply; 0 stands for the usual time-out. */
  customTimeout?: number
  /** Until the reply to a question begins, where ten seconds are too few. */
  longestSilence?: number
}

/** The platform's own fetch, and what reads the reply, cancelled when a time-out passes. */
export function fetchWithTimeout<Result>(
  kind: RequestKind,
  url: string,
  read: (reply: Response) => Promise<Result>,
  options?: RequestInit,
  { customTimeout, longestSilence = LONGEST_SILENCE }: Limits = {},
): Promise<Result> {
  return withTimeout(customTimeout || REQUEST_TIMEOUT, async signal => {
    const begin = () => fetch(url, { ...options, signal })
    return read(await (kind === 'question' ? withTimeout(longestSilence, begin) : begin()))
  })
}
