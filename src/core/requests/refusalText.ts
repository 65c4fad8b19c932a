import { i18n } from '@/core/language/i18n'
import type { ResponseEnvelope } from './request'

/** The `status` with which the member service grants a request. */
export const VIP_RESPONSE_SUCCESS_STATUS_CODE = 'S000'

type Refusal = Pick<ResponseEnvelope, 'status'> & Partial<ResponseEnvelope>

/** Whether a service, or the app in its place, has turned a request down; false for a lost connection. */
export function isRefusal(failure: unknown): failure is Refusal {
  return typeof ((failure ?? {}) as { status?: unknown }).status === 'string'
}

/** Whether a reply refuses. Files and some services have no status: what they send is what was asked for. */
export const hasBadStatus = (reply: unknown): reply is Refusal =>
  isRefusal(reply) && reply.status !== VIP_RESPONSE_SUCCESS_STATUS_CODE

/**
 * The same for what need not be a reply: a stored record with a status of its own has neither the words nor
 * the request that a service's envelope comes with.
 */
export const isRefusedByService = (answer: unknown) =>
  hasBadStatus(answer) && (answer.message ?? answer.config) !== undefined

/** The words of a service, which come as a text or as a list of them; the empty text without any. */
export function getFirstMessage({ message }: { message?: unknown }): string {
  const text: unknown = Array.isArray(message) ? message[0] : message
  return typeof text === 'string' ? text : ''
}

/**
 * Why a reply does not bring what was asked for; nothing where it does. One that says neither, as a
 * broken service or somebody else's may send it, counts as a refusal without a reason.
 */
export function findRefusal(reply: Partial<ResponseEnvelope> | null | undefined) {
  if (reply?.status === VIP_RESPONSE_SUCCESS_STATUS_CODE && reply.content) return undefined
  return hasBadStatus(reply) ? reply : { status: 'E000' }
}

/**
 * What to show for a request that was turned down, in the service's words. Nothing where the network
 * alert has said it all already.
 */
export function getRefusalText(failure: unknown): string | undefined {
  if (!isRefusal(failure)) return undefined
  const text = getFirstMessage(failure)
  if (text) return text
  return failure.status === 'M000' ? undefined : i18n.t('txt_internet_checking_msg')
}

const sessionEnds = ['F002', 'F006']

/** Whether the login is no longer valid. The page that says so has opened already. */
export const isSessionOver = (failure: unknown) =>
  isRefusal(failure) && sessionEnds.includes(failure.status)

/** An expired session leads to the page that ends it, "M000" to the network alert. */
const answeredByRequests = [...sessionEnds, 'M000']

/** The same for an alert, which would else come on top of what the request itself has shown. */
export function getAlertText(failure: unknown): string | undefined {
  const isTold = isRefusal(failure) && answeredByRequests.includes(failure.status)
  return isTold ? undefined : getRefusalText(failure)
}

/** The same for a silent request, which has told of nothing but the end of the session. */
export function getUntoldText(failure: unknown): string | undefined {
  if (!isRefusal(failure) || isSessionOver(failure)) return undefined
  return getFirstMessage(failure) || i18n.t('txt_internet_checking_msg')
}
