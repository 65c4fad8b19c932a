import { createLanguageObjectShortTag } from '@/core/language/langObjects'
import { createDateObjFromString } from '@/core/values/dateWindows'
import { toDate, toJsonText, toText, toWholeNumber } from '@/core/values/fileValues'
import type { MallEventEntry, PremiumEventEntry } from './eventService'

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
    remark: entry.remark,
    eventEnrollStartDate: createDateObjFromString(entry.eventEnrollStartDate),
    eventEnrollEndDate: createDateObjFromString(entry.eventEnrollEndDate),
    onlineDate: createDateObjFromString(entry.onlineDate),
    offlineDate: createDateObjFromString(entry.offlineDate),
    status: toText(entry.status),
    eventSessionList: toJsonText(entry.eventSessionList),
  }
}
