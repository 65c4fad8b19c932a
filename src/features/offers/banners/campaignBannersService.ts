import type { LongLanguageCode } from '@/core/language/languageCodes'
import { memberUrl } from '@/core/member/memberUrl'
import { membersHeader } from '@/core/requests/headers'
import { request, type ResponseEnvelope } from '@/core/requests/request'

/** A promotion of the programme, its texts in the language of the list. */
export type CampaignBannerEntry = {
  campaignBannerId: number
  title?: string | null
  thumbnail?: string | null
  image?: string | null
  description?: string | null
  /** Opens in place of the banner's own page. */
  link?: string | null
  type?: string | null
  status?: string | null
  /** "YYYY-MM-DD HH:mm:ss", like the three after it. */
  startDate?: string | null
  endDate?: string | null
  onlineDate?: string | null
  offlineDate?: string | null
  displayOrder: number
  showInEarn: boolean
  showInHome: boolean
}

type BannerList = { campaignBannerList?: CampaignBannerEntry[] } | null

export const campaignBannersService = {
  async fetchList(vipLanguage: LongLanguageCode): Promise<ResponseEnvelope<BannerList>> {
    const url = memberUrl('campaignbanner/list', vipLanguage)
    return request({ method: 'POST', url, headers: membersHeader })
  },
}
