import { fetchWithTimeout } from './fetchWithTimeout'
import { checkAndShowNetworkAlert } from './networkAlerts'
import { read, type Reader } from './readers'
import type { Patience } from './request'
import { textOf } from './requestFailure'

/** The file may begin with a byte-order mark. Fails with the error's text, after an alert unless silent. */
export async function fetchText<Reply>(
  url: string,
  reader: Reader<Reply>,
  { isSilent }: Pick<Patience, 'isSilent'> = {},
): Promise<Reply> {
  try {
    const text = await fetchWithTimeout(url, reply => reply.text())
    return read(reader, JSON.parse(text.replace(/^\uFEFF/, '')))
  } catch (error) {
    if (!isSilent) checkAndShowNetworkAlert(error)
    // eslint-disable-next-line @typescript-eslint/only-throw-error -- plain data, for the store
    throw textOf(error)
  }
}
