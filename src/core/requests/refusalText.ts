import { i18n } from '@/core/language/i18n'
import type { ResponseEnvelope } from './request'

type Refusal = Pick<ResponseEnvelope, 'status'> & Partial<ResponseEnvelope>

/** Whether a service, or the app in its place, has turned a request down; false for a lost connection. */
export function isRefusal(failure: unknown): failure is Refusal {
  return typeof ((failure ?? {}) as { status?: unknown }).status === 'string'
}

/**
 * What to show for a request that was turned down, in the service's words, which come as a text or as
 * a list of them. Nothing where the network alert has said it all already.
 */
export function getRefusalText(failure: unknown): string | undefined {
  if (!isRefusal(failure)) return undefined
  const { status, message } = failure
  const text: unknown = Array.isArray(message) ? message[0] : message
  if (typeof text === 'string' && text) return text
  return status === 'M000' ? undefined : i18n.t('txt_internet_checking_msg')
}
