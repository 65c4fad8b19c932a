import type { LangText } from '@/core/database/records'
import type { LongLanguageCode } from '@/core/language/languageCodes'
import { memberUrl } from '@/core/member/memberUrl'
import { fileHeader, membersHeader } from '@/core/requests/headers'
import { request, type ResponseEnvelope } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { ALL_MALL } from '@/core/settings/constants'
import type { FileNumber } from '@/core/values/fileValues'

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

type PremiumEventList = { eventList?: PremiumEventEntry[] } | null

export const eventService = {
  async fetchMallEvents(mallId: number): Promise<{ event: MallEventEntry[] }> {
    return request({
      method: 'GET',
      url: `${urls.baseUrl}event/${mallId}_event.json`,
      headers: fileHeader,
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
      data: mallId === ALL_MALL ? {} : { mallId },
    })
  },
}
