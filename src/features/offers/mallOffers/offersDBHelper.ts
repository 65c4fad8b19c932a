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
import { forHomePage, type Patience } from '@/core/requests/request'
import { validDateTime } from '@/core/values/dateWindows'
import { FILE_DATE_PATTERN } from '@/core/values/fileValues'
import { isFiltered } from '@/core/values/lists'
import { loadCategoryNames } from '@/features/offers/categoryNames'
import type { ChosenGroup } from '@/ui/sortAndFilter/filterGroups'
import { buildOfferRecord } from './offerRecords'
import { type OfferEntry, offersService } from './offersService'

export type Offer = Records['Offer']

type OfferCategory = { id: number; name: LangText }

/** The offers of some malls, and the categories by which they can be filtered. */
export type FoundOffers = { offers: Offer[]; offerCategories: OfferCategory[] }

/** One of the lists that share the stored offers; without any, the offers of all. */
type OfferList = Partial<Pick<Offer, 'isMallOffer' | 'isHomeOffer' | 'isMyMallsHomeOffer'>>

type DateField = 'offer_date' | 'offer_end_date' | 'online_date'

/** By the place of an order in the list that shoppers choose from. */
const OFFER_SORT_KEYS = ['offer_date', 'offer_end_date'] as const

const HOME_OFFER_COUNT = 8
const HOME_CAMPAIGN_COUNT = 5

const findOffers = (conditions: Conditions<Offer>): Offer[] =>
  localDatabase.current().objects('Offer').filter(conditions)

const findOffer = (offerId: number) => localDatabase.current().objectForPrimaryKey('Offer', offerId)

/** The latest first; offers without the date come last. */
const sortByDate = (offers: readonly Offer[], field: DateField): Offer[] =>
  [...offers].sort((one, other) => Number(other[field]) - Number(one[field]))

/** Puts the offers of a list that are online now in the place of those it had; false when that failed. */
function storeOffers(list: Conditions<Offer>, entries: readonly OfferEntry[]): boolean {
  const now = Date.now()
  return storeLoadedList('Offer', list, entries, entry => {
    const { online_date, offline_date } = entry
    const isOnline = validDateTime(now, online_date, offline_date, FILE_DATE_PATTERN)
    return isOnline ? buildOfferRecord(entry) : null
  })
}

/** Notes which categories the offers of the mall's file use. */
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

/** The categories of these malls' offers, each once. */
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

/**
 * The offers of the malls, as their files and the home page list them. An offer is stored once for all
 * lists that hold it, and its bookmark stays for as long as one of them does.
 */
export const offersDBHelper = {
  /**
   * The offers in the files of the malls, mall by mall and the newest first. A file that does not load
   * leaves its mall as it was stored; when none loads, neither does the list. While something is long in
   * coming, `show` gets what is there, and nothing that comes later moves that down.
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
  /** Looks the offer up, also in the mall's offer file when it is not stored yet. */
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
  /**
   * The stored offers of the malls in a list that shoppers sort and filter, by the place of the order
   * that they chose. For several malls the first order is the nearest mall first, as the ids come.
   */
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

  /** Sees to it that the mall's campaign is up to date. */
  fetchHomeCampaignOffers: (mallId: number) => refreshStaleOffers(mallId, forHomePage),
  /** The offers that the home page of the mall begins with. */
  fetchHomeCampaignOffersFromDB(mallId: number): Offer[] {
    const campaign = findOffers({ mall_id: mallId, isMallOffer: true, displayHomepage: 1 })
    return sortByDate(campaign, 'online_date').slice(0, HOME_CAMPAIGN_COUNT)
  },
  /** The newest offers of one or several malls for the home page. */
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
