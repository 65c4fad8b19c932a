import type { Records } from '@/core/database/records'
import { createLanguageObjectShortTag } from '@/core/language/langObjects'
import { createDateObjFromString } from '@/core/values/dateWindows'
import { toDate, toJsonText, toText, toWholeNumber } from '@/core/values/fileValues'
import type { EventHistoryEntry, MallEventEntry, PremiumEventEntry } from './eventService'

/** A free event of a mall. */
export type MallEvent = Records['Event']
/** An event of the programme, which members join for points or for nothing. */
export type PremiumEvent = Records['PremiumEvent']
/** A member's enrolment in an event of the programme. */
export type EventHistory = Records['EventHistory']

const toOptionalNumber = (value: unknown) => (value == null ? null : toWholeNumber(value))

/** The record of a mall's event without its bookmark and the lists that hold it. */
export function createMallEventObj(entry: MallEventEntry) {
  return {
    id: toWholeNumber(entry.id),
    mall_id: toWholeNumber(entry.mall_id),
    phase_id: toWholeNumber(entry.phase_id),
    event_name: createLanguageObjectShortTag(entry.event_name),
    event_description: createLanguageObjectShortTag(entry.event_description),
    event_banner_image: createLanguageObjectShortTag(entry.event_banner_image),
    event_details: toJsonText(entry.event_details),
    external_url: toJsonText(entry.external_url),
    check_in_event: toJsonText(entry.check_in_event),
    additionalInformation: toJsonText(entry.additionalInformation),
    event_date: createDateObjFromString(entry.event_date),
    event_end_date: createDateObjFromString(entry.event_end_date),
    online_date: toDate(entry.online_date),
    offline_date: toDate(entry.offline_date),
    event_type: toWholeNumber(entry.event_type),
    share_url: toText(entry.share_url),
  }
}

/** The same for an event of the programme. */
export function createPremiumEventObj(entry: PremiumEventEntry) {
  return {
    eventId: toWholeNumber(entry.eventId),
    mallId: toWholeNumber(entry.mallId),
    name: toText(entry.name),
    description: toText(entry.description),
    tnc: toText(entry.tnc),
    image: toText(entry.image),
    maxQtyTicket: toOptionalNumber(entry.maxQtyTicket),
    bonusPointRequired: toOptionalNumber(entry.bonusPointRequired),
    remark: entry.remark ?? null,
    eventEnrollStartDate: createDateObjFromString(entry.eventEnrollStartDate),
    eventEnrollEndDate: createDateObjFromString(entry.eventEnrollEndDate),
    onlineDate: createDateObjFromString(entry.onlineDate),
    offlineDate: createDateObjFromString(entry.offlineDate),
    status: toText(entry.status),
    eventSessionList: toJsonText(entry.eventSessionList),
  }
}

export function createEventHistoryObj(entry: EventHistoryEntry) {
  return {
    eventRedemptionTransactionId: toText(entry.eventRedemptionTransactionId),
    mallId: toWholeNumber(entry.mallId),
    eventId: toWholeNumber(entry.eventId),
    eventSessionId: toWholeNumber(entry.eventSessionId),
    eventImage: toText(entry.eventImage),
    eventName: toText(entry.eventName),
    eventTnc: toText(entry.eventTnc),
    // Without its times an enrolment is of no use: no record takes the null.
    eventSessionStartTime: createDateObjFromString(entry.eventSessionStartTime)!,
    eventSessionEndTime: createDateObjFromString(entry.eventSessionEndTime)!,
    eventSessionVenue: toText(entry.eventSessionVenue),
    redeemType: toText(entry.redeemType),
    redeemBonusPoints: toWholeNumber(entry.redeemBonusPoints || 0),
    qty: toWholeNumber(entry.qty),
    redeemDatetime: createDateObjFromString(entry.redeemDatetime),
    attendDatetime: createDateObjFromString(entry.attendDatetime),
    status: toText(entry.status),
    eventAttendMode: toText(entry.eventAttendMode),
    qrCodes: toJsonText(entry.qrCodes),
  }
}
