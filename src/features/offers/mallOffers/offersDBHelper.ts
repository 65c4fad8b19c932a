import { updateBookmark } from '@/core/database/bookmarks'
import type { Conditions } from '@/core/database/engine/recordList'
import { storeLoadedList } from '@/core/database/loadedLists'
import { localDatabase } from '@/core/database/localDatabase'
import type { LangText, Records } from '@/core/database/records'
import {
  checkMallRefreshTime,
  checkMultipleMallsLastRefreshTime,
  saveMallRefreshTime,
  saveMultipleMallsLastRefreshTime,
} from '@/core/database/refreshTimes'
import { inParts } from '@/core/inParts'
import { type Patience, unasked } from '@/core/requests/request'
import { validDateTime } from '@/core/values/dateWindows'
import { FILE_DATE_PATTERN } from '@/core/values/fileValues'
import { isFiltered } from '@/core/values/lists'
import { loadCategoryNames } from '@/features/offers/categoryNames'
import type { ChosenGroup } from '@/ui/sortAndFilter/filterGroups'
import { buildOfferRecord } from './offerRecords'
import { type OfferEntry, offersService } from './offersService'

export type Offer = Records['Offer']

type OfferCategory = { id: number; name: LangText }

export type FoundOffers = { offers: Offer[]; offerCategories: OfferCategory[] }

/** One of the lists that share the stored offers; an empty object stands for all offers. */
type OfferList = Partial<Pick<Offer, 'isMallOffer' | 'isHomeOffer' | 'isMyMallsHomeOffer'>>

type DateField = 'offer_date' | 'offer_end_date' | 'online_date'

/** In the order of the list that shoppers choose from. */
const OFFER_SORT_KEYS = ['offer_date', 'offer_end_date'] as const

const HOME_OFFER_COUNT = 8
const HOME_CAMPAIGN_COUNT = 5

const findOffers = (conditions: Conditions<Offer>): Offer[] =>
  localDatabase.current().objects('Offer').filter(conditions)

const findOffer = (offerId: number) => localDatabase.current().objectForPrimaryKey('Offer', offerId)

/** The latest first; offers without the date come last. */
const sortByDate = (offers: readonly Offer[], field: DateField): Offer[] =>
  [...offers].sort((one, other) => Number(other[field]) - Number(one[field]))

/** Replaces the offers of a list with those that are online now; returns false if that failed. */
function storeOffers(list: Conditions<Offer>, entries: readonly OfferEntry[]): boolean {
  const now = Date.now()
  return storeLoadedList('Offer', list, entries, entry => {
    const { online_date, offline_date } = entry
    const isOnline = validDateTime(now, online_date, offline_date, FILE_DATE_PATTERN)
    return isOnline ? buildOfferRecord(entry) : null
  })
}

function saveOfferCategories(mallId: number) {
  const database = localDatabase.current()
  const offers = findOffers({ mall_id: mallId, isMallOffer: true })
  const cats = new Set([...offers.flatMap(o => o.main_cat), ...offers.flatMap(o => o.sub_cat)])
  database.write(() => database.upsert('OfferCategories', { mall_id: mallId, cats: [...cats] }))
}

async function refreshMallOffers(mallId: number, patience?: Patience) {
  const { offer } = await offersService.fetchOffers(mallId, patience)
  if (!storeOffers({ mall_id: mallId, isMallOffer: true }, offer)) return
  saveOfferCategories(mallId)
  saveMallRefreshTime(mallId, 'offerLastRefreshTime')
}

async function refreshStaleOffers(mallId: number, patience?: Patience) {
  if (!checkMallRefreshTime(mallId, 'offerLastRefreshTime')) return
  await refreshMallOffers(mallId, patience)
}

async function refreshHomeOffers(mallId: number) {
  if (!checkMallRefreshTime(mallId, 'homeOfferLastRefreshTime')) return
  const { offer } = await offersService.fetchHomeOffers([mallId])
  if (!storeOffers({ mall_id: mallId, isHomeOffer: true }, offer)) return
  saveMallRefreshTime(mallId, 'homeOfferLastRefreshTime')
}

async function refreshMyMallsHomeOffers(mallIds: readonly number[]) {
  if (!checkMultipleMallsLastRefreshTime('HomeOffer', mallIds)) return
  const { offer } = await offersService.fetchHomeOffers(mallIds)
  if (!storeOffers({ isMyMallsHomeOffer: true }, offer)) return
  saveMultipleMallsLastRefreshTime('HomeOffer', mallIds)
}

function findCategories(mallIds: readonly number[]): OfferCategory[] {
  const database = localDatabase.current()
  const ids = mallIds.flatMap(id => database.objectForPrimaryKey('OfferCategories', id)?.cats ?? [])
  return [...new Set(ids)].flatMap(id => {
    const name = database.objectForPrimaryKey('ShopCategory', id)?.category_name_all
    return name ? { id, name } : []
  })
}

function filterByCategory(offers: Offer[], group: ChosenGroup | undefined): Offer[] {
  if (!group || group.isAllSelected || group.categories.length === 0) return offers
  const chosen = group.categories.filter(({ selected }) => selected).map(({ id }) => id)
  return offers.filter(({ main_cat, sub_cat }) => isFiltered(chosen, main_cat, sub_cat))
}

/** An offer is stored once for all lists that contain it, and keeps its bookmark until the last drops it. */
export const offersDBHelper = {
  /**
   * If a file can't be loaded, the stored offers of its mall are used; if none can, the list fails. While a
   * file takes long, `show` gets what is there; later offers are only added below.
   */
  async fetchOffers(
    mallIds: readonly number[],
    show: (part: Partial<FoundOffers>) => void = () => {},
  ): Promise<FoundOffers> {
    let shownIds: readonly number[] = []
    function find(): FoundOffers {
      const list = { isMallOffer: true }
      const hasOffers = (mall_id: number) => findOffers({ ...list, mall_id }).length > 0
      shownIds = [...new Set([...shownIds, ...mallIds.filter(hasOffers)])]
      return {
        offers: offersDBHelper.fetchFromDBWithFilter(shownIds, 0, [], list),
        offerCategories: findCategories(mallIds),
      }
    }
    function showStored() {
      const found = find()
      if (found.offers.length > 0) show(found)
    }
    const naming = loadCategoryNames(() => show({ offerCategories: findCategories(mallIds) }))
    const failures = await inParts(
      mallIds.map(id => refreshStaleOffers(id)),
      showStored,
    )
    if (failures.length > 0 && failures.length === mallIds.length) throw failures[0]
    await naming
    return find()
  },
  async fetchOffer(offerId: number, mallId: number): Promise<Offer | null> {
    const stored = findOffer(offerId)
    if (stored) return stored
    await refreshMallOffers(mallId)
    return findOffer(offerId)
  },
  fetchBookmarkedOffers(): Offer[] {
    return sortByDate(findOffers({ isBookmarked: true }), 'offer_date')
  },
  toggleBookmark(offerId: number): { isBookmarked: boolean } {
    const [offer] = updateBookmark('Offer', offerId)
    if (!offer) throw new Error('The offer is not stored.')
    return { isBookmarked: Boolean(offer.isBookmarked) }
  },
  /** For several malls, the first order is by distance, which is the order of the ids. */
  fetchFromDBWithFilter(
    mallIds: readonly number[],
    sortIndex: number,
    [group]: readonly ChosenGroup[],
    list: OfferList,
  ): Offer[] {
    const offersByMall = mallIds.map(mall_id =>
      filterByCategory(findOffers({ ...list, mall_id }), group),
    )
    const isByMall = mallIds.length > 1 && sortIndex === 0
    if (isByMall) return offersByMall.flatMap(offers => sortByDate(offers, 'offer_date'))
    const field = OFFER_SORT_KEYS[mallIds.length > 1 ? sortIndex - 1 : sortIndex]
    return sortByDate(offersByMall.flat(), field ?? 'offer_date')
  },

  fetchHomeCampaignOffers: (mallId: number) => refreshStaleOffers(mallId, unasked),
  fetchHomeCampaignOffersFromDB(mallId: number): Offer[] {
    const campaign = findOffers({ mall_id: mallId, isMallOffer: true, displayHomepage: 1 })
    return sortByDate(campaign, 'online_date').slice(0, HOME_CAMPAIGN_COUNT)
  },
  async fetchHomeOffers(mallIds: readonly number[]): Promise<Offer[]> {
    const [mallId, ...others] = mallIds
    const isOneMall = mallId !== undefined && others.length === 0
    if (isOneMall) await refreshHomeOffers(mallId)
    else await refreshMyMallsHomeOffers(mallIds)
    const list = isOneMall ? { isHomeOffer: true } : { isMyMallsHomeOffer: true }
    const offers = mallIds.flatMap(mall_id => findOffers({ ...list, mall_id }))
    return sortByDate(offers, 'offer_date').slice(0, HOME_OFFER_COUNT)
  },
}
