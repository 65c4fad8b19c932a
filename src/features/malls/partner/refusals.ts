import type { BookingReply, CancelReply, PickupReply, TicketReply } from './partnerReplies'

// The restaurants' services have no status: whether they refuse shows in what they send.

export const isTicketRefused = ({ qId }: TicketReply) => !(Number(qId) > 0)

export const isBookingRefused = ({ revId }: BookingReply) => !(Number(revId) > 0)

/** The partner confirms with a time. A reply that says nothing at all is no refusal either. */
export function isCancelRefused({ time, ...errors }: CancelReply): boolean {
  const { error, errorEn, errorZht, errorZhs } = errors
  return !time && (time === '' || Boolean(error || errorEn || errorZht || errorZhs))
}

export const isPickupRefused = ({ errorCode }: PickupReply<unknown>) => errorCode !== '0000'
