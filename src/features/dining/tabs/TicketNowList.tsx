/** The restaurants with a queue that one can join from afar. */
export function TicketNowList() {
  return null
}
