import { createLanguageObjectShortTag } from '@/core/language/langObjects'
import { createStoredDate } from '@/core/values/dateWindows'
import { toJsonText } from '@/core/values/fileValues'
import type { OfferEntry } from './offersService'

/** The dates of offers are whole days, even if the file contains a time. */
const toDay = (text?: string) => createStoredDate(text, 'DD-MM-YYYY')

function buildSpecialOffer(entry: OfferEntry['specialOffer']) {
  const special = {
    specialOfferTitle: createLanguageObjectShortTag(entry?.specialOfferTitle),
    specialOfferWebview: createLanguageObjectShortTag(entry?.specialOfferWebview),
    specialOfferRegisterApi: entry?.specialOfferRegisterApi || null,
  }
  return Object.values(special).some(Boolean) ? special : null
}

export function buildOfferRecord(entry: OfferEntry) {
  return {
    ...entry,
    offer_title: createLanguageObjectShortTag(entry.offer_title),
    offer_caption: createLanguageObjectShortTag(entry.offer_caption),
    offer_detail: createLanguageObjectShortTag(entry.offer_detail),
    offer_image: createLanguageObjectShortTag(entry.offer_image),
    offerThumbnail: createLanguageObjectShortTag(entry.offerThumbnail),
    homepageBanner: createLanguageObjectShortTag(entry.homepageBanner),
    offer_date: toDay(entry.offer_date),
    offer_end_date: toDay(entry.offer_end_date),
    online_date: toDay(entry.online_date),
    offline_date: toDay(entry.offline_date),
    specialOffer: buildSpecialOffer(entry.specialOffer),
    offer_details: toJsonText(entry.offer_details),
  }
}
