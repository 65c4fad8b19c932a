import { REQUEST_TIMEOUT } from './constants'

/** Does work that ends when its signal says so, which it does as soon as the time is up. */
export async function withTimeout<Result>(
  timeout: number,
  work: (signal: AbortSignal) => Promise<Result>,
): Promise<Result> {
  const controller = new AbortController()
  const timer = setTimeout(() => controller.abort(), timeout)
  try {
    return await work(controller.signal)
  } catch (error) {
    if (!controller.signal.aborted) throw error
    // The network alert knows a time-out by this code.
    throw Object.assign(new Error('Connection timed out'), { code: 'ECONNABORTED' })
  } finally {
    clearTimeout(timer)
  }
}

/** The platform's own fetch, cancelled when the time-out passes. */
export function fetchWithTimeout(
  url: string,
  options?: RequestInit,
  timeout = REQUEST_TIMEOUT,
): Promise<Response> {
  return withTimeout(timeout, signal => fetch(url, { ...options, signal }))
}
