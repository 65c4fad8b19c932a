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

/** The platform's own fetch, and what reads the reply, cancelled when the time-out passes. */
export function fetchWithTimeout<Result>(
  url: string,
  read: (reply: Response) => Promise<Result>,
  options?: RequestInit,
  timeout?: number,
): Promise<Result> {
  return withTimeout(timeout || REQUEST_TIMEOUT, async signal =>
    read(await fetch(url, { ...options, signal })),
  )
}
