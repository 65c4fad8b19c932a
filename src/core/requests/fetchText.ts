import { fetchWithTimeout } from './fetchWithTimeout'
import { checkAndShowNetworkAlert } from './networkAlerts'
import { textOf } from './requestFailure'

/** Reads a JSON file that may begin with a byte-order mark. Fails with the failure's text. */
export async function fetchText<Reply>(url: string, options?: RequestInit): Promise<Reply> {
  try {
    const text = await fetchWithTimeout(url, reply => reply.text(), options)
    return JSON.parse(text.replace(/^\uFEFF/, '')) as Reply
  } catch (error) {
    checkAndShowNetworkAlert(error)
    // eslint-disable-next-line @typescript-eslint/only-throw-error -- plain data, for the store
    throw textOf(error)
  }
}
