import { getDefaultAlertMessage } from './networkAlerts'
import type { ResponseEnvelope } from './request'

type Refusal = Pick<ResponseEnvelope, 'status'> & Partial<ResponseEnvelope>

/** Whether a service, or the app in its place, has turned a request down; false for a lost connection. */
export function isRefusal(failure: unknown): failure is Refusal {
  return typeof ((failure ?? {}) as { status?: unknown }).status === 'string'
}

/**
 * What to show for a request that was turned down, in the service's words, which come as a text or as
 * a list of them. Nothing for one that got no answer: the network alert has said that already.
 */
export function getRefusalText(failure: unknown): string | undefined {
  if (!isRefusal(failure)) return undefined
  const text: unknown = Array.isArray(failure.message) ? failure.message[0] : failure.message
  return getDefaultAlertMessage(typeof text === 'string' ? text : null)
}
