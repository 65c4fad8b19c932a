import type { LongLanguageCode } from '@/core/language/languageCodes'
import { membersHeader } from '@/core/requests/headers'
import { list, number, optional, or, shape, text, type ValueOf } from '@/core/requests/readers'
import { request, unasked } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'

const popupAd = shape({
  /** "A" for an active one. */
  status: text,
  displayOrder: or(number, 0),
  name: or(text, ''),
  image: text,
  /** A link of the app or of a web page. */
  link: optional(text),
  /** "YYYY-MM-DD HH:mm:ss", like the other one; a missing date is no limit. */
  onlineDate: optional(text),
  offlineDate: optional(text),
})
export type PopupAd = ValueOf<typeof popupAd>

const popupAdList = shape({ content: shape({ popUpAdsList: list(popupAd) }) })

export const popupAdsService = {
  async fetchPopupAds(vipLanguage: LongLanguageCode) {
    const url = urls.getPopupAddsUrl(vipLanguage)
    const record = { method: 'POST', url, headers: membersHeader } as const
    return request(record, popupAdList, unasked)
  },
}
