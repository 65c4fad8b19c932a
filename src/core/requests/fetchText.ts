import { fetchWithTimeout, readText } from './fetchWithTimeout'
import { checkAndShowNetworkAlert } from './networkAlerts'
import { read, type Reader } from './readers'
import type { Patience } from './request'
import { textOf } from './requestFailure'

/** Fails with the error's text, after an alert unless silent. */
export async function fetchText<Reply>(
  url: string,
  reader: Reader<Reply>,
  { isSilent }: Pick<Patience, 'isSilent'> = {},
): Promise<Reply> {
  try {
    return read(reader, JSON.parse(await fetchWithTimeout(url, readText)))
  } catch (error) {
    if (!isSilent) checkAndShowNetworkAlert(error)
    // eslint-disable-next-line @typescript-eslint/only-throw-error -- plain data, for the store
    throw textOf(error)
  }
}
