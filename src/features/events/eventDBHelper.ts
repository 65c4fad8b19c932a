import { storeLoadedList } from '@/core/database/loadedLists'
import { localDatabase } from '@/core/database/localDatabase'
import type { Records } from '@/core/database/records'
import { checkMallRefreshTime, saveMallRefreshTime } from '@/core/database/refreshTimes'
import type { LongLanguageCode } from '@/core/language/languageCodes'
import { ALL_MALL } from '@/core/settings/constants'
import { validDateTime } from '@/core/values/dateWindows'
import { toWholeNumber } from '@/core/values/fileValues'
import { createMallEventObj, createPremiumEventObj } from './eventRecords'
import { eventService } from './eventService'

/** The free events of the malls, and those of the programme that cost points. */
export const EVENT_TYPE_MALL = 1
export const EVENT_TYPE_PREMIUM = 2

export type EventOfKind = {
  [EVENT_TYPE_MALL]: Records['Event']
  [EVENT_TYPE_PREMIUM]: Records['PremiumEvent']
}
export type EventKind = keyof EventOfKind

function selectMallEvents(mallId: number, ids: readonly number[]) {
  const events = localDatabase.current().objects('Event').filter({ isMallEvent: true })
  return events.filter(
    ({ id, mall_id }) =>
      (mallId <= ALL_MALL || mall_id === mallId) && (ids.length === 0 || ids.includes(id)),
  )
}

function selectPremiumEvents(mallId: number, ids: readonly number[]) {
  const events = localDatabase.current().objects('PremiumEvent').filter({ isMallEvent: true })
  return events.filter(
    event =>
      (mallId <= ALL_MALL || event.mallId === mallId) &&
      (ids.length === 0 || ids.includes(event.eventId)),
  )
}

type Selection<Kind extends EventKind> = (
  mallId: number,
  ids: readonly number[],
) => EventOfKind[Kind][]

const selections: { [Kind in EventKind]: Selection<Kind> } = {
  [EVENT_TYPE_MALL]: selectMallEvents,
  [EVENT_TYPE_PREMIUM]: selectPremiumEvents,
}

export const eventDBHelper = {
  /**
   * The stored events of a kind: those of one mall or, up to the id 1, of all, and those with the
   * ids, if there are any. `bookmark` leaves only those that are bookmarked, or that are not.
   */
  fetchEvents<Kind extends EventKind>(
    mallId: number,
    kind: Kind,
    bookmark: boolean | null = null,
    ids: readonly number[] = [],
  ): EventOfKind[Kind][] {
    const events = selections[kind](mallId, ids)
    return bookmark === null ? events : events.filter(({ isbookmark }) => isbookmark === bookmark)
  },
  /** Loads the events of a mall, unless they were loaded in the last minutes. */
  async fetchMallEventsFromService(mallId: number) {
    if (!checkMallRefreshTime(mallId, 'eventLastRefreshTime')) return
    const { event } = await eventService.fetchMallEvents(mallId)
    if (event.length === 0) return
    const list = { mall_id: mallId, isMallEvent: true }
    if (!storeLoadedList('Event', list, event, createMallEventObj)) return
    saveMallRefreshTime(mallId, 'eventLastRefreshTime')
  },
  /** Loads the programme's events of a mall or, with the id 1, of all. */
  async fetchPremiumEventsFromService(mallId: number, vipLanguage: LongLanguageCode) {
    const { content } = await eventService.fetchPremiumEvents(mallId, vipLanguage)
    const entries = content?.eventList ?? []
    if (entries.length === 0) return
    const now = Date.now()
    const mallIds = new Set<number>()
    const list = mallId > ALL_MALL ? { mallId, isMallEvent: true } : { isMallEvent: true }
    const isStored = storeLoadedList('PremiumEvent', list, entries, entry => {
      mallIds.add(toWholeNumber(entry.mallId))
      const isOnline = validDateTime(now, entry.onlineDate, entry.offlineDate)
      return isOnline ? createPremiumEventObj(entry) : null
    })
    if (!isStored) return
    for (const id of mallIds) saveMallRefreshTime(id, 'premiumEventLastRefreshTime')
  },
}
