import { ALL_MALL } from '@/core/constants'
import { localDatabase } from '@/core/database/localDatabase'
import type { Records } from '@/core/database/records'
import { checkMallRefreshTime, saveMallRefreshTime } from '@/core/database/refreshTimes'
import { validDateTime } from '@/core/dateWindows'
import type { LongLanguageCode } from '@/core/language/languageCodes'
import { logFailure } from '@/core/reportFailure'
import { createMallEventObj, createPremiumEventObj } from './eventRecords'
import { eventService, type MallEventEntry, type PremiumEventEntry } from './eventService'

/** The free events of the malls, and those of the programme that cost points. */
export const EVENT_TYPE_MALL = 1
export const EVENT_TYPE_PREMIUM = 2

export type EventOfKind = {
  [EVENT_TYPE_MALL]: Records['Event']
  [EVENT_TYPE_PREMIUM]: Records['PremiumEvent']
}
export type EventKind = keyof EventOfKind

const inNoList = { isMallEvent: false, isHomeEvent: false, isMyMallsHomeEvent: false }

/** Events that cannot be stored leave those that there are. */
function write(change: () => void) {
  try {
    localDatabase.current().write(change)
  } catch (error) {
    logFailure('The events were not stored')(error)
  }
}

/** An event stays while one of the cached lists holds it, and its bookmark with it. */
function replaceMallEvents(entries: readonly MallEventEntry[], mallId: number) {
  const database = localDatabase.current()
  write(() => {
    database.objects('Event').filter({ mall_id: mallId }).update({ isMallEvent: false })
    for (const entry of entries) {
      database.upsert('Event', { ...createMallEventObj(entry), isMallEvent: true })
    }
    database.objects('Event').filter(inNoList).delete()
  })
}

function replacePremiumEvents(entries: readonly PremiumEventEntry[], mallId: number) {
  const database = localDatabase.current()
  const now = Date.now()
  write(() => {
    const events = database.objects('PremiumEvent')
    const replaced = mallId > ALL_MALL ? events.filter({ mallId }) : events
    replaced.update({ isMallEvent: false })
    for (const entry of entries) {
      if (!validDateTime(now, entry.onlineDate, entry.offlineDate)) continue
      database.upsert('PremiumEvent', { ...createPremiumEventObj(entry), isMallEvent: true })
    }
    database.objects('PremiumEvent').filter(inNoList).delete()
  })
}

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
    replaceMallEvents(event, mallId)
    saveMallRefreshTime(mallId, 'eventLastRefreshTime')
  },
  /** Loads the programme's events of a mall or, with the id 1, of all. */
  async fetchPremiumEventsFromService(mallId: number, vipLanguage: LongLanguageCode) {
    const { content } = await eventService.fetchPremiumEvents(mallId, vipLanguage)
    const entries = content?.eventList ?? []
    if (entries.length === 0) return
    replacePremiumEvents(entries, mallId)
    const mallIds = new Set(entries.map(entry => Number(entry.mallId)))
    for (const id of mallIds) saveMallRefreshTime(id, 'premiumEventLastRefreshTime')
  },
}
