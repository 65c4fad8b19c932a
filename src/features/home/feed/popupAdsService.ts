import type { LongLanguageCode } from '@/core/language/languageCodes'
import { membersHeader } from '@/core/requests/headers'
import { request, type ResponseEnvelope } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'

/** An advertisement that opens over the home page. */
export type PopupAd = {
  /** "A" for an active one. */
  status: string
  displayOrder: number
  name: string
  image: string
  /** A link of the app, or the address of a page. */
  link?: string | null
  /** "YYYY-MM-DD HH:mm:ss", like the other one; a missing end is open. */
  onlineDate?: string | null
  offlineDate?: string | null
}

export const popupAdsService = {
  async fetchPopupAds(
    vipLanguage: LongLanguageCode,
  ): Promise<ResponseEnvelope<{ popUpAdsList?: PopupAd[] } | null>> {
    const url = urls.getPopupAddsUrl(vipLanguage)
    return request({ method: 'POST', url, headers: membersHeader })
  },
}
