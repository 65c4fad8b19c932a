import { storeLoadedList } from '@/core/database/loadedLists'
import { localDatabase } from '@/core/database/localDatabase'
import type { Records } from '@/core/database/records'
import { saveMallRefreshTime } from '@/core/database/refreshTimes'
import { createLanguageObjectShortTag } from '@/core/language/langObjects'
import { createDateObjFromString, validDateTime } from '@/core/values/dateWindows'
import { FILE_DATE_PATTERN, toJsonText, toText, toWholeNumber } from '@/core/values/fileValues'
import { diningService } from '@/features/dining/diningService'
import { ShopsDBHelper } from '@/features/malls/records/shopsDBHelper'
import { type OfferEntry, offersService, type SpecialOfferEntry } from './offersService'

export type Offer = Records['Offer']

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
function buildOfferRecord(entry: OfferEntry) {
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
    main_cat: entry.main_cat.map(toWholeNumber),
    sub_cat: entry.sub_cat.map(toWholeNumber),
    offer_details: toJsonText(entry.offer_details),
  }
}

/** The categories that the offers of the mall's file use. */
function saveOfferCategories(mallId: number) {
  const database = localDatabase.current()
  const offers = database.objects('Offer').filter({ mall_id: mallId, isMallOffer: true })
  const cats = new Set([...offers.flatMap(o => o.main_cat), ...offers.flatMap(o => o.sub_cat)])
  database.write(() => database.upsert('OfferCategories', { mall_id: mallId, cats: [...cats] }))
}

async function refreshMallOffers(mallId: number) {
  const { shop_cat } = await diningService.getShopCategoryList()
  ShopsDBHelper.saveAllShopCategoryData(shop_cat)
  const { offer } = await offersService.fetchOffers(mallId)
  const now = Date.now()
  const list = { mall_id: mallId, isMallOffer: true }
  const isStored = storeLoadedList('Offer', list, offer, entry => {
    const { online_date, offline_date } = entry
    const isOnline = validDateTime(now, online_date, offline_date, FILE_DATE_PATTERN)
    return isOnline ? buildOfferRecord(entry) : null
  })
  if (!isStored) return
  saveOfferCategories(mallId)
  saveMallRefreshTime(mallId, 'offerLastRefreshTime')
}

const findOffer = (offerId: number) => localDatabase.current().objectForPrimaryKey('Offer', offerId)

export const offersDBHelper = {
  /** Looks the offer up, also in the mall's offer file when it is not stored yet. */
  async fetchOffer(offerId: number, mallId: number): Promise<Offer | null> {
    const stored = findOffer(offerId)
    if (stored) return stored
    await refreshMallOffers(mallId)
    return findOffer(offerId)
  },
}
