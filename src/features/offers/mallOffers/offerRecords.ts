import { createLanguageObjectShortTag } from '@/core/language/langObjects'
import { createDateObjFromString } from '@/core/values/dateWindows'
import { toJsonText, toText, toWholeNumber } from '@/core/values/fileValues'
import type { OfferEntry, SpecialOfferEntry } from './offersService'

/** Offers begin and end with a day, whatever time the file gives. */
const toDay = (text?: string) => createDateObjFromString(text?.split(' ')[0], 'DD-MM-YYYY')

function buildSpecialOffer(entry: OfferEntry['specialOffer']) {
  const { specialOfferTitle, specialOfferWebview, specialOfferRegisterApi }: SpecialOfferEntry =
    Array.isArray(entry) ? {} : (entry ?? {})
  const special = {
    specialOfferTitle: createLanguageObjectShortTag(specialOfferTitle),
    specialOfferWebview: createLanguageObjectShortTag(specialOfferWebview),
    specialOfferRegisterApi: specialOfferRegisterApi || null,
  }
  return Object.values(special).some(Boolean) ? special : null
}

/** The record of an offer without its bookmark and the lists that hold it. */
export function buildOfferRecord(entry: OfferEntry) {
  return {
    id: toWholeNumber(entry.id),
    type: toWholeNumber(entry.type),
    mall_id: toWholeNumber(entry.mall_id),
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
    displayHomepage: toWholeNumber(entry.displayHomepage || 0),
    offerType: toWholeNumber(entry.offerType || 0),
    specialOffer: buildSpecialOffer(entry.specialOffer),
    share_url: toText(entry.share_url),
    main_cat: (entry.main_cat ?? []).map(toWholeNumber),
    sub_cat: (entry.sub_cat ?? []).map(toWholeNumber),
    offer_details: toJsonText(entry.offer_details),
  }
}
