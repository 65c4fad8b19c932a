import { i18n } from '@/core/language/i18n'
import { getDateLabel, getFormattedDate } from '@/core/values/dates'
import { sortByNumber } from '@/core/values/lists'
import type { EventSession } from '@/features/events/eventHelpers'
import { isPast, isToCome, toDay } from './rewardDates'
import type { PointCashRewardRecord } from './rewardRecord'
import { listRule, rule } from './rule'

type Sessions = readonly EventSession[]
type SessionId = EventSession['eventSessionId']
/** The sessions by date, "YYYY-MM-DD". */
type SessionsByDay = Readonly<Record<string, Sessions>>

const toTime = (date: string) => getDateLabel(date, 'HH:mm')

const sessionsToCome = ({ eventSessionList }: PointCashRewardRecord) =>
  eventSessionList!.filter(({ startTime }) => isToCome(startTime))

export const checkIsEventQuotaFull = rule(
  'checkIsEventQuotaFull',
  null,
  (event: PointCashRewardRecord) => !event.hasQuota,
)

export const checkIsEventBetweenEnrollTime = rule(
  'checkIsEventBetweenEnrollTime',
  null,
  ({ eventEnrollStartDate: start, eventEnrollEndDate: end }: PointCashRewardRecord) =>
    isPast(start) && (!end || isToCome(end)),
)

export const checkIsEventContainAvailableSession = rule(
  'checkIsEventContainAvailableSession',
  null,
  (event: PointCashRewardRecord) => sessionsToCome(event).length > 0,
)

export const getEventTotalAvailableQuota = rule(
  'getEventTotalAvailableQuota',
  0,
  (event: PointCashRewardRecord) =>
    sessionsToCome(event).reduce((sum, { remainQuota }) => sum + remainQuota, 0),
)

export const getEventSessionByEventSessionId = rule(
  'getEventSessionByEventSessionId',
  null,
  (sessions: Sessions, id: SessionId) =>
    sessions.find(({ eventSessionId }) => eventSessionId === id),
)

export const checkIsEventSessionTimeslotExpiredByEventSessionId = rule(
  'checkIsEventSessionTimeslotExpiredByEventSessionId',
  null,
  (sessions: Sessions, id: SessionId) =>
    isPast(getEventSessionByEventSessionId(sessions, id)?.startTime),
)

export const checkIsEventSessionTimeslotQuotaFullByEventSessionId = rule(
  'checkIsEventSessionTimeslotQuotaFullByEventSessionId',
  null,
  (sessions: Sessions, id: SessionId) => {
    const session = getEventSessionByEventSessionId(sessions, id)
    return session ? session.remainQuota <= 0 : false
  },
)

/** Sorted by date; sessions of the same day keep their order. */
export const getSortedEventSessionListByOrderByDateAndOrderAscending = listRule(
  'getSortedEventSessionListByOrderByDateAndOrderAscending',
  (sessions: Sessions, isAscending: boolean) =>
    sortByNumber(sessions, ({ startTime }) => toDay(startTime, Infinity), isAscending),
)

export const groupEventSessionListByEventSessionDate = rule(
  'groupEventSessionListByEventSessionDate',
  {},
  (sessions: Sessions): SessionsByDay => {
    const groups: Record<string, EventSession[]> = {}
    for (const session of sessions)
      (groups[getFormattedDate(session.startTime)] ??= []).push(session)
    return groups
  },
)

export const getInitEventSessionDate = rule(
  'getInitEventSessionDate',
  '',
  (groups: SessionsByDay) => Object.keys(groups)[0] ?? '',
)

export const getInitEventSessionId = rule(
  'getInitEventSessionId',
  '',
  (sessions: Sessions): SessionId => sessions[0]?.eventSessionId ?? '',
)

export const getEarliestEventSessionIdByEventSessionDateKey = rule(
  'getEarliestEventSessionIdByEventSessionDateKey',
  '',
  (groups: SessionsByDay, day: string) => getInitEventSessionId(groups[day] ?? []),
)

export const getEventSessionTimeSlot = rule(
  'getEventSessionTimeSlot',
  '',
  ({ startTime, endTime, remainQuota, quota }: EventSession) =>
    i18n.t('txt_event_timeslot_label', {
      start: toTime(startTime),
      end: toTime(endTime),
      remainQuota,
      quota,
    }),
)

const noSession = {
  displayEventSessionDate: '',
  displayEventSessionStartTime: '',
  displayEventSessionEndTime: '',
  remainEventSessionItemCount: '' as number | '',
}

/** The first session, and the number of others. */
export const getDisplayEventSessionOverviewObject = rule(
  'getDisplayEventSessionOverviewObject',
  noSession,
  ({ eventSessionList }: PointCashRewardRecord): typeof noSession => {
    const [first, ...others] = eventSessionList ?? []
    if (!first) return noSession
    return {
      displayEventSessionDate: getDateLabel(first.startTime, 'YYYY-MM-DD (ddd)').toUpperCase(),
      displayEventSessionStartTime: toTime(first.startTime),
      displayEventSessionEndTime: toTime(first.endTime),
      remainEventSessionItemCount: others.length,
    }
  },
)
