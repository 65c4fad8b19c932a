import type { BookingReply, CancelReply, PickupReply, TicketReply } from './partnerReplies'

// The restaurants' replies have no status, so a refusal is recognised by their content.

export const isTicketRefused = ({ qId }: TicketReply) => !(Number(qId) > 0)

export const isBookingRefused = ({ revId }: BookingReply) => !(Number(revId) > 0)

/** The partner confirms with a time. An empty reply does not count as a refusal either. */
export function isCancelRefused({ time, ...errors }: CancelReply): boolean {
  const { error, errorEn, errorZht, errorZhs } = errors
  return !time && (time === '' || Boolean(error || errorEn || errorZht || errorZhs))
}

export const isPickupRefused = ({ errorCode }: PickupReply<unknown>) => errorCode !== '0000'
