import type { Records } from '@/core/database/records'
import { createLanguageObjectShortTag } from '@/core/language/langObjects'
import { createStoredDate } from '@/core/values/dateWindows'
import { FILE_DATE_PATTERN, toJsonText } from '@/core/values/fileValues'
import type { EventHistoryEntry, MallEventEntry, PremiumEventEntry } from './eventService'

/** A free event of a mall. */
export type MallEvent = Records['Event']
/** An event of the programme, which members join for points or for free. */
export type PremiumEvent = Records['PremiumEvent']
/** A member's enrolment in an event of the programme. */
export type EventHistory = Records['EventHistory']

/** The record of a mall's event, without its bookmark and its lists. */
export function createMallEventObj(entry: MallEventEntry) {
  return {
    ...entry,
    event_name: createLanguageObjectShortTag(entry.event_name),
    event_description: createLanguageObjectShortTag(entry.event_description),
    event_banner_image: createLanguageObjectShortTag(entry.event_banner_image),
    event_details: toJsonText(entry.event_details),
    external_url: toJsonText(entry.external_url),
    check_in_event: toJsonText(entry.check_in_event),
    additionalInformation: toJsonText(entry.additionalInformation),
    event_date: createStoredDate(entry.event_date),
    event_end_date: createStoredDate(entry.event_end_date),
    online_date: createStoredDate(entry.online_date, FILE_DATE_PATTERN),
    offline_date: createStoredDate(entry.offline_date, FILE_DATE_PATTERN),
  }
}

/** The same for an event of the programme. */
export function createPremiumEventObj(entry: PremiumEventEntry) {
  return {
    ...entry,
    maxQtyTicket: entry.maxQtyTicket ?? null,
    bonusPointRequired: entry.bonusPointRequired ?? null,
    remark: entry.remark ?? null,
    eventEnrollStartDate: createStoredDate(entry.eventEnrollStartDate),
    eventEnrollEndDate: createStoredDate(entry.eventEnrollEndDate),
    onlineDate: createStoredDate(entry.onlineDate),
    offlineDate: createStoredDate(entry.offlineDate),
    eventSessionList: toJsonText(entry.eventSessionList),
  }
}

export function createEventHistoryObj(entry: EventHistoryEntry) {
  return {
    ...entry,
    eventRedemptionTransactionId: String(entry.eventRedemptionTransactionId),
    // An enrolment without its times is useless: no record accepts null here, so it is left out.
    eventSessionStartTime: createStoredDate(entry.eventSessionStartTime)!,
    eventSessionEndTime: createStoredDate(entry.eventSessionEndTime)!,
    redeemDatetime: createStoredDate(entry.redeemDatetime),
    attendDatetime: createStoredDate(entry.attendDatetime),
    qrCodes: toJsonText(entry.qrCodes),
  }
}
