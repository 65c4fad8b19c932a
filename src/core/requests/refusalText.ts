import { i18n } from '@/core/language/i18n'
import type { ResponseEnvelope } from './request'

/** The `status` of a successful reply from the member service. */
export const VIP_RESPONSE_SUCCESS_STATUS_CODE = 'S000'

type Refusal = Pick<ResponseEnvelope, 'status'> & Partial<ResponseEnvelope>

/** Whether a request was refused, by a service or by the app itself; false for a lost connection. */
export function isRefusal(failure: unknown): failure is Refusal {
  return typeof ((failure ?? {}) as { status?: unknown }).status === 'string'
}

/** Whether a reply is a refusal. Files and some services have no status: their replies never are. */
export const hasBadStatus = (reply: unknown): reply is Refusal =>
  isRefusal(reply) && reply.status !== VIP_RESPONSE_SUCCESS_STATUS_CODE

/** For values that may be a stored record: those can have a status, but no `message` or `config`. */
export const isRefusedByService = (answer: unknown) =>
  hasBadStatus(answer) && (answer.message ?? answer.config) !== undefined

/** The service's message, which is sent as a text or as a list of texts; empty if there is none. */
export function getFirstMessage({ message }: { message?: unknown }): string {
  const text: unknown = Array.isArray(message) ? message[0] : message
  return typeof text === 'string' ? text : ''
}

/** Undefined if the reply brings content. A success without content counts as a refusal without a reason. */
export function findRefusal(reply: Partial<ResponseEnvelope> | null | undefined) {
  if (reply?.status === VIP_RESPONSE_SUCCESS_STATUS_CODE && reply.content) return undefined
  return hasBadStatus(reply) ? reply : { status: 'E000' }
}

/** The service's reason, to show to the member. Undefined if the network alert has said it already. */
export function getRefusalText(failure: unknown): string | undefined {
  if (!isRefusal(failure)) return undefined
  const text = getFirstMessage(failure)
  if (text) return text
  return failure.status === 'M000' ? undefined : i18n.t('txt_internet_checking_msg')
}

const sessionEnds = ['F002', 'F006']

/** Whether the login has expired. The page that tells the member has then opened already. */
export const isSessionOver = (failure: unknown) =>
  isRefusal(failure) && sessionEnds.includes(failure.status)

/** For an expired login `request` opens a page, and for "M000" the network alert. */
const answeredByRequests = [...sessionEnds, 'M000']

/** The same for an alert, which would otherwise cover what `request` has shown already. */
export function getAlertText(failure: unknown): string | undefined {
  const isTold = isRefusal(failure) && answeredByRequests.includes(failure.status)
  return isTold ? undefined : getRefusalText(failure)
}

/** The same for a silent request, which shows nothing itself except the page for an expired login. */
export function getUntoldText(failure: unknown): string | undefined {
  if (!isRefusal(failure) || isSessionOver(failure)) return undefined
  return getFirstMessage(failure) || i18n.t('txt_internet_checking_msg')
}
