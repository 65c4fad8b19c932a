/** Does not wait for the work to stop: not all of it can be stopped, and some may never end. */
export async function withTimeout<Result>(
  timeout: number,
  work: (signal: AbortSignal) => Promise<Result>,
): Promise<Result> {
  const controller = new AbortController()
  let timer: ReturnType<typeof setTimeout> | undefined
  const lateness = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => {
      // The network alert recognises a time-out by this code.
      reject(Object.assign(new Error('Connection timed out'), { code: 'ECONNABORTED' }))
    }, timeout)
  })
  try {
    return await Promise.race([work(controller.signal), lateness])
  } catch (error) {
    // The reply may still be on its way.
    controller.abort()
    throw error
  } finally {
    clearTimeout(timer)
  }
}
