import { REQUEST_TIMEOUT } from './constants'

/** The platform's own fetch, cancelled when the time-out passes. */
export async function fetchWithTimeout(
  url: string,
  options?: RequestInit,
  timeout = REQUEST_TIMEOUT,
): Promise<Response> {
  const controller = new AbortController()
  const timer = setTimeout(() => controller.abort(), timeout)
  try {
    return await fetch(url, { ...options, signal: controller.signal })
  } catch (error) {
    if (!controller.signal.aborted) throw error
    // The network alert knows a time-out by this code, which `request` fails with too.
    throw Object.assign(new Error('Connection timed out'), { code: 'ECONNABORTED' })
  } finally {
    clearTimeout(timer)
  }
}
