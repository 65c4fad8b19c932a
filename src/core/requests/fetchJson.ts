import { fetchWithTimeout } from './fetchWithTimeout'
import { checkAndShowNetworkAlert } from './networkAlerts'
import { read, type Reader } from './readers'
import { textOf } from './requestFailure'

/**
 * Sends what `request` cannot, such as a form with a file, and answers with what the reader
 * takes from the reply's JSON body, whatever its HTTP status. Fails with the failure's text.
 */
export async function fetchJson<Reply>(
  url: string,
  reader: Reader<Reply>,
  options?: RequestInit,
  timeout?: number,
): Promise<Reply> {
  try {
    const body: unknown = await fetchWithTimeout(url, reply => reply.json(), options, timeout)
    return read(reader, body)
  } catch (error) {
    checkAndShowNetworkAlert(error)
    // eslint-disable-next-line @typescript-eslint/only-throw-error -- plain data, for the store
    throw textOf(error)
  }
}
