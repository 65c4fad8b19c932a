import { i18n } from '@/core/language/i18n'
import { id, number, or, shape, text, type ValueOf } from '@/core/requests/readers'
import { getDateLabel } from '@/core/values/dates'
import { getInfoByData } from '@/features/malls/records/jsonTexts'
import type { EventHistory, PremiumEvent } from './records/eventRecords'

export const eventSession = shape({
  eventSessionId: id,
  /** ISO 8601 */
  startTime: text,
  endTime: text,
  quota: or(number, 0),
  /** The places that are left. */
  remainQuota: or(number, 0),
})
/** A time at which an event of the programme takes place. */
export type EventSession = ValueOf<typeof eventSession>

type EventDate = Date | string | null

/**
 * - `plain`: 2024-03-01, 14:00 - 16:00
 * - `long`: 2024-03-01 (FRI), 14:00 - 16:00
 * - `days`: 1 Mar (Fri) to 3 Mar (Sun)
 */
type DateForm = 'plain' | 'long' | 'days'

function labelDay(date: EventDate, form: DateForm): string {
  if (form === 'plain') return getDateLabel(date, 'YYYY-MM-DD')
  if (form === 'long') return getDateLabel(date, 'YYYY-MM-DD (ddd)').toUpperCase()
  return getDateLabel(date, i18n.locale === 'en' ? 'D MMM (ddd)' : 'MMMDo(dd)')
}

const labelTime = (date: EventDate) => getDateLabel(date, 'HH:mm')

/** The date and time of an event or a session, as far as they are known. */
export function getEventDate(start: EventDate, end: EventDate, form: DateForm = 'plain'): string {
  const label = (date: EventDate) =>
    form === 'days' ? labelDay(date, form) : `${labelDay(date, form)} ${labelTime(date)}`
  const [day, lastDay] = [labelDay(start, form), labelDay(end, form)]
  if (!day || !lastDay) return day || lastDay ? label(day ? start : end) : ''

  if (day !== lastDay) return i18n.t('txt_events_date', { start: label(start), end: label(end) })
  return form === 'days' ? day : `${day}, ${labelTime(start)} - ${labelTime(end)}`
}

type Sessions = Pick<PremiumEvent, 'eventSessionList'>

export const getEventSessionList = ({ eventSessionList }: Sessions) =>
  getInfoByData<EventSession>(eventSessionList)

export const isQuotaFull = (event: Sessions) =>
  getEventSessionList(event).reduce((places, session) => places + session.remainQuota, 0) === 0

export const isQuotaFullForSession = (session?: Pick<EventSession, 'remainQuota'> | null) =>
  !session || session.remainQuota === 0

/** Whether the event is visible, but enrolment has not started yet. */
export const isComingSoon = ({
  eventEnrollStartDate,
}: Pick<PremiumEvent, 'eventEnrollStartDate'>) =>
  eventEnrollStartDate !== null && Date.now() < eventEnrollStartDate.getTime()

export const isEnrollmentEnded = ({
  eventEnrollEndDate,
}: Pick<PremiumEvent, 'eventEnrollEndDate'>) =>
  eventEnrollEndDate === null || eventEnrollEndDate.getTime() < Date.now()

export const moreAvailableSlotString = (count: number) =>
  i18n.t(count > 1 ? 'txt_event_more_available_slots' : 'txt_event_more_available_slot', {
    value: count,
  })

export const getPointsDeducted = (
  { bonusPointRequired }: Pick<PremiumEvent, 'bonusPointRequired'>,
  persons: number,
) => (bonusPointRequired ?? 0) * persons

/** The codes of an enrolment, one for each person; none if members scan the mall's code instead. */
export const getEventHistoryQRCodes = ({ qrCodes }: Pick<EventHistory, 'qrCodes'>) =>
  getInfoByData<{ code: string }>(qrCodes)
