import { localDatabase } from '@/core/database/localDatabase'
import type { Records } from '@/core/database/records'
import { saveMallRefreshTime } from '@/core/database/refreshTimes'
import { createDateObjFromString, validDateTime } from '@/core/dateWindows'
import { FILE_DATE_PATTERN, toJsonText, toWholeNumber } from '@/core/fileValues'
import { createLanguageObjectShortTag } from '@/core/language/langObjects'
import { logFailure } from '@/core/reportFailure'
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
    share_url: entry.share_url,
    main_cat: entry.main_cat.map(toWholeNumber),
    sub_cat: entry.sub_cat.map(toWholeNumber),
    offer_details: toJsonText(entry.offer_details),
  }
}

const offersOfFile = (mallId: number) =>
  localDatabase.current().objects('Offer').filter({ mall_id: mallId, isMallOffer: true })

/** An offer stays while one of the cached lists holds it, and its bookmark with it. */
function saveMallOffers(entries: readonly OfferEntry[], mallId: number) {
  const database = localDatabase.current()
  const now = Date.now()
  database.write(() => {
    offersOfFile(mallId).update({ isMallOffer: false })
    for (const entry of entries) {
      if (!validDateTime(now, entry.online_date, entry.offline_date, FILE_DATE_PATTERN)) continue
      database.upsert('Offer', { ...buildOfferRecord(entry), isMallOffer: true })
    }
    database
      .objects('Offer')
      .filter({ isMallOffer: false, isHomeOffer: false, isMyMallsHomeOffer: false })
      .delete()
  })
}

function saveOfferCategories(mallId: number) {
  const database = localDatabase.current()
  const offers = offersOfFile(mallId)
  const cats = new Set([...offers.flatMap(o => o.main_cat), ...offers.flatMap(o => o.sub_cat)])
  database.write(() => database.upsert('OfferCategories', { mall_id: mallId, cats: [...cats] }))
}

function attempt(step: string, work: () => void) {
  try {
    work()
  } catch (error) {
    logFailure(step)(error)
  }
}

async function refreshMallOffers(mallId: number) {
  const { shop_cat } = await diningService.getShopCategoryList()
  ShopsDBHelper.saveAllShopCategoryData(shop_cat)
  const { offer } = await offersService.fetchOffers(mallId)
  attempt('cache offers error', () => saveMallOffers(offer, mallId))
  attempt('cache offer categories error', () => saveOfferCategories(mallId))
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
