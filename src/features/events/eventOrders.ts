import type { TextKey } from '@/core/language/i18n'
import type { EventHistory, MallEvent, PremiumEvent } from './records/eventRecords'

/** The orders for events, by their positions in the list of orders. */
export const ORDER_LATEST = 0
const ORDER_EVENT_DATE = 1
export const ORDER_NEARBY = 2

/** The order by distance is only offered for all malls. */
export const getOrders = (isAllMalls: boolean): TextKey[] => [
  'txt_event_order_latest_added',
  'txt_event_order_event_date',
  ...(isAllMalls ? (['txt_event_order_nearby'] as const) : []),
]

/** Items of the same second keep their order, and those without a date come last. */
function latestFirst<Item>(items: readonly Item[], dateOf: (item: Item) => Date | null): Item[] {
  const secondOf = (item: Item) => Math.floor(Number(dateOf(item)) / 1000)
  return [...items].sort((one, other) => secondOf(other) - secondOf(one))
}

type PremiumEventOrder = {
  sortIndex: number
  mallsOrderedByLocation: readonly { mallId: number }[]
}

/** The order by distance leaves out events that belong to several malls. */
export function orderPremiumEvents(
  events: readonly PremiumEvent[],
  { sortIndex, mallsOrderedByLocation }: PremiumEventOrder,
): PremiumEvent[] {
  const byEnd = (some: readonly PremiumEvent[]) => latestFirst(some, e => e.eventEnrollEndDate)
  if (sortIndex === ORDER_LATEST) return latestFirst(events, event => event.onlineDate)
  if (sortIndex === ORDER_EVENT_DATE) return byEnd(events)
  return mallsOrderedByLocation.flatMap(({ mallId }) =>
    byEnd(events.filter(event => event.mallId === mallId)),
  )
}

/** By the date of the enrolment or, in the second order, by that of the event. */
export function orderMyEvents(records: readonly EventHistory[], sortIndex: number): EventHistory[] {
  return latestFirst(records, ({ redeemDatetime, eventSessionStartTime }) =>
    sortIndex === 0 ? redeemDatetime : eventSessionStartTime,
  )
}

export function orderEventBookmarks(
  events: readonly (MallEvent | PremiumEvent)[],
): (MallEvent | PremiumEvent)[] {
  return latestFirst(events, event => ('eventId' in event ? event.onlineDate : event.online_date))
}
