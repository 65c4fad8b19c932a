import { fetchWithTimeout } from './fetchWithTimeout'
import { checkAndShowNetworkAlert } from './networkAlerts'
import { read, type Reader } from './readers'
import { textOf } from './requestFailure'

/** For what `request` can't send, such as a file. Ignores the HTTP status. Fails with the error's text. */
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
