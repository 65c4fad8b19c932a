import type { LangText } from '@/core/database/records'
import type { LongLanguageCode } from '@/core/language/languageCodes'
import { memberUrl } from '@/core/member/memberUrl'
import { fileHeader, memberProfileHeader, membersHeader } from '@/core/requests/headers'
import { type Patience, request, type ResponseEnvelope } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { ALL_MALL } from '@/core/settings/constants'
import type { FileNumber } from '@/core/values/fileValues'
import type { Place } from '@/platform/location'

/** A free event of a mall, with its texts in three languages. */
export type MallEventEntry = {
  id: FileNumber
  mall_id: FileNumber
  phase_id: FileNumber
  event_name?: Partial<LangText>
  event_description?: Partial<LangText>
  event_banner_image?: Partial<LangText>
  event_details?: unknown
  external_url?: unknown
  check_in_event?: unknown
  additionalInformation?: unknown
  /** "YYYY-MM-DD HH:mm:ss" */
  event_date?: string
  event_end_date?: string
  /** "DD-MM-YYYY HH:mm:ss" */
  online_date?: string
  offline_date?: string
  event_type: FileNumber
  share_url: string
}

/** An event of the programme, its texts in the language of the request. */
export type PremiumEventEntry = {
  eventId: FileNumber
  mallId: FileNumber
  name: string
  description: string
  tnc: string
  image: string
  maxQtyTicket?: FileNumber | null
  bonusPointRequired?: FileNumber | null
  remark?: string | null
  /** "YYYY-MM-DD HH:mm:ss", like the three after it. */
  eventEnrollStartDate?: string | null
  eventEnrollEndDate?: string | null
  onlineDate?: string | null
  offlineDate?: string | null
  status: string
  eventSessionList?: unknown
}

/** A member's enrolment in an event of the programme. All dates are "YYYY-MM-DD HH:mm:ss". */
export type EventHistoryEntry = {
  eventRedemptionTransactionId: string
  mallId: FileNumber
  eventId: FileNumber
  eventSessionId: FileNumber
  eventImage: string
  eventName: string
  eventTnc: string
  eventSessionStartTime: string
  eventSessionEndTime: string
  eventSessionVenue: string
  redeemType: string
  redeemBonusPoints?: FileNumber | null
  qty: FileNumber
  redeemDatetime?: string | null
  attendDatetime?: string | null
  status: string
  eventAttendMode: string
  qrCodes?: unknown
}

/** The orders of the malls' events: latest added, by event date, nearest first. */
export const SORT_TYPE_LATEST_ADDED = 'ld'
export const SORT_TYPE_EVENT_DATE = 'ed'
export const SORT_TYPE_NEARBY = 'nb'

export type EventSortType =
  typeof SORT_TYPE_LATEST_ADDED | typeof SORT_TYPE_EVENT_DATE | typeof SORT_TYPE_NEARBY

export type EnrollingData = { sessionId: number; qty: number; password: string }

/** Shown when a member has checked in. */
export type Participation = { eventImage: string; eventRedemptionTransactionId: string }

type MallEventPage = { event: MallEventEntry[]; totalpages: number }
type PremiumEventList = { eventList?: PremiumEventEntry[] } | null
type EventHistory = { eventEnrollmentHistoryList?: EventHistoryEntry[] } | null

function askAsMember<Content>(
  path: string,
  lang: LongLanguageCode,
  loginToken: string,
  data: object,
  options?: Patience,
): Promise<ResponseEnvelope<Content>> {
  const headers = memberProfileHeader(loginToken)
  return request({ method: 'POST', url: memberUrl(path, lang), headers, data }, options)
}

export const eventService = {
  async fetchMallEvents(mallId: number): Promise<{ event: MallEventEntry[] }> {
    return request({
      method: 'GET',
      url: `${urls.baseUrl}event/${mallId}_event.json`,
      headers: fileHeader,
    })
  },
  /** A part of the list of one mall's events or, with the id 1, of all; `end` is not part of it. */
  async fetchAllMallEvents(
    mallId: number,
    lang: LongLanguageCode,
    start: number,
    end: number,
    sortType: EventSortType,
    location: Place | null = null,
  ): Promise<MallEventPage> {
    if (sortType === SORT_TYPE_NEARBY && !location) {
      throw new Error('The nearest events are those near a position.')
    }
    return request({
      method: 'POST',
      url: `${urls.homeFreshUrl}/${lang}/event/all`,
      headers: membersHeader,
      data: {
        mall_id: [mallId === ALL_MALL ? 0 : mallId],
        sortType,
        start_num: String(start),
        end_num: String(end),
        ...(sortType === SORT_TYPE_NEARBY && {
          loc_lat: String(location?.lat),
          loc_lon: String(location?.long),
        }),
      },
    })
  },
  async fetchPremiumEvents(
    mallId: number,
    lang: LongLanguageCode,
  ): Promise<ResponseEnvelope<PremiumEventList>> {
    return request({
      method: 'POST',
      url: memberUrl('event/list', lang),
      headers: membersHeader,
      // An event that counts for several malls has the id 0, and is in no mall's own list.
      data: mallId > ALL_MALL ? { mallId } : {},
    })
  },
  async fetchMyEvents(lang: LongLanguageCode, loginToken: string, options?: Patience) {
    const path = 'member/eventenrollmenthistory'
    return askAsMember<EventHistory>(path, lang, loginToken, { numberOfLastRecord: 100 }, options)
  },
  /** It costs points: the page that sends it says what has become of it. */
  async enroll(lang: LongLanguageCode, loginToken: string, enrollingData: EnrollingData) {
    const options = { isSilent: true }
    return askAsMember('event/enrollment', lang, loginToken, enrollingData, options)
  },
  async participate(
    lang: LongLanguageCode,
    loginToken: string,
    mallQRCode: string,
    eventRedemptionTransactionId: string,
  ) {
    const data = { eventRedemptionTransactionId, mallQRCode }
    return askAsMember<Participation>('event/participation', lang, loginToken, data)
  },
}
