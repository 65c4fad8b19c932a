import { fetchWithTimeout } from './fetchWithTimeout'
import { checkAndShowNetworkAlert } from './networkAlerts'
import { textOf } from './requestFailure'

/**
 * Sends what `request` cannot, such as a form with a file, and answers with the reply's JSON body
 * whatever its HTTP status. Fails with the failure's text.
 */
export async function fetchJson<Reply>(
  url: string,
  options?: RequestInit,
  timeout?: number,
): Promise<Reply> {
  try {
    return await fetchWithTimeout(url, reply => reply.json() as Promise<Reply>, options, timeout)
  } catch (error) {
    checkAndShowNetworkAlert(error)
    // eslint-disable-next-line @typescript-eslint/only-throw-error -- plain data, for the store
    throw textOf(error)
  }
}
