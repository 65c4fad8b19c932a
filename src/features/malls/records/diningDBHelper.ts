import { briefly } from '@/core/briefly'
import { storeLoadedList } from '@/core/database/loadedLists'
import { localDatabase } from '@/core/database/localDatabase'
import type { Mall, Records, Shop } from '@/core/database/records'
import { checkMallRefreshTime, saveMallRefreshTime } from '@/core/database/refreshTimes'
import { inParts } from '@/core/inParts'
import { inOneLanguage } from '@/core/language/inOneLanguage'
import { logFailure } from '@/core/reports/reportFailure'
import type { Patience } from '@/core/requests/request'
import { DiningHelpers } from '../partner/diningHelpers'
import { getAllDiningAPIURL, getDiningAPIURL } from '../partner/partnerAddresses'
import { partnerLists } from '../partner/partnerLists'
import type { PartnerRestaurant } from '../partner/partnerRestaurant'
import { getInfoByData } from './jsonTexts'
import { mallDBHelper } from './mallDBHelper'
import { mallService } from './mallService'
import { loadMissingCategories } from './shopCategories'
import { shopsOfMall, shopStore } from './shopStore'

const toDiningId = (mallId: number, partnerId: number) => `${mallId}-${partnerId}`

/** Keeps the partner's restaurants that are among the mall's shops. */
const storeRestaurants = (restaurants: readonly PartnerRestaurant[], mallId: number) =>
  storeLoadedList('Dining', { mall_id: mallId }, restaurants, ({ shopNo, ...restaurant }) => {
    const { rId } = restaurant
    if (shopStore.fetchShopVittlyId(rId, mallId) === 0) return null
    const id = toDiningId(mallId, rId)
    return { ...restaurant, id, mall_id: mallId, shopNo: shopNo.trim() }
  })

/** Whether the partner still owes a mall's restaurants, for those that this run has asked for. */
const owed = new Map<number, boolean>()

async function loadRestaurants(mallId: number, patience?: Patience) {
  const restaurants = await partnerLists.getDiningData(mallId, patience)
  owed.set(mallId, !storeRestaurants(restaurants, mallId))
}

/** Reads what a list shows. Where that fails, an empty list is better than none. */
function read<Result>(find: () => Result, nothing: Result): Result {
  try {
    return find()
  } catch (error) {
    logFailure('Restaurants were not read')(error)
    return nothing
  }
}

const allRestaurants = () => localDatabase.current().objects('Dining')
const hasQueue = ({ vittly }: Shop) => Number(vittly) > 0

/** The restaurants of each mall, as its shops and the restaurant partner together know them. */
export const DiningDBHelper = {
  getDiningAPIURL,
  getAllDiningAPIURL,
  getMallInfo: (mallId: number): Mall | null => mallDBHelper.getMallObjById(mallId),
  /** In the interface language, like the next one; the empty text where there is none. */
  getMallName: (mallId: number | string) =>
    DiningHelpers.getMallName(mallDBHelper.getMallObjById(Number(mallId))?.mallName),
  getMallLocationShortName: (mallId: number | string) =>
    DiningHelpers.getMallLocShortName(mallDBHelper.getMallObjById(Number(mallId))?.loc_short),
  /** The malls in whose restaurants one can queue from afar, by district. */
  getMallsWithDiningAPIURL(): Mall[] {
    const hasPartner = ({ phase }: Mall) =>
      Boolean(getInfoByData<{ ticket_api?: string }>(phase)[0]?.ticket_api)
    return read<readonly Mall[]>(
      () => localDatabase.current().objects('Mall').sorted('district'),
      [],
    ).filter(hasPartner)
  },

  /** What the partner says of a restaurant; null for one that it does not know. */
  fetchDiningRecordByShopObject({ vittly, mall_id }: Shop): Records['Dining'] | null {
    return vittly ? DiningDBHelper.fetchDiningRecordByRestaurantIdAndMallId(vittly, mall_id) : null
  },
  fetchDiningRecordByRestaurantIdAndMallId(rId: number, mallId: number): Records['Dining'] | null {
    const id = toDiningId(mallId, rId)
    return read(() => localDatabase.current().objectForPrimaryKey('Dining', id), null)
  },
  /** Whether the phone keeps what the partner has said of a mall. */
  hasRestaurants: (mallId: number) => allRestaurants().filter({ mall_id: mallId }).length > 0,
  /** Where one can queue. */
  fetchDiningTicketNow: (mallId: number): Shop[] =>
    read(() => shopsOfMall(mallId).filter(hasQueue), []),
  /** Where one can book a table right now. */
  fetchDiningBookTable(mallId: number): Shop[] {
    return read(() => {
      const bookable = allRestaurants().filter({ mall_id: mallId, reservationEnable: true })
      const ids = new Set<number | null>(bookable.map(({ rId }) => rId))
      const takesBookings = (shop: Shop) => shop.table_booking === '1' && hasQueue(shop)
      return shopsOfMall(mallId).filter(shop => takesBookings(shop) && ids.has(shop.vittly))
    }, [])
  },

  /** Whether the mall's shops and restaurants have to be loaded again. */
  checkToCallDiningServer(mallId: number): boolean {
    return checkMallRefreshTime(mallId, 'diningLastRefreshTime')
  },
  checkToCallDiningRewardServer(mallId: number): boolean {
    return checkMallRefreshTime(mallId, 'diningRewardLastRefreshTime')
  },
  /**
   * Brings a mall's shops up to date; false where they could not be stored. What the partner says of its
   * restaurants is old as well then, and has to be asked for where it matters.
   */
  async fetchShopData(mallId: number, patience?: Patience): Promise<boolean> {
    await loadMissingCategories(patience)
    const file = await mallService.getMallData(mallId, patience)
    if (!file) throw new Error(`The id ${mallId} stands for no single mall.`)
    if (!shopStore.saveAllShopsInfo(file, mallId)) return false
    saveMallRefreshTime(mallId, 'diningLastRefreshTime')
    owed.set(mallId, true)
    return true
  },
  /** The same with the restaurants, unless the partner is silent for long: they then come later. */
  async fetchDiningData(mallId: number, patience?: Patience) {
    const isStored = await DiningDBHelper.fetchShopData(mallId, patience)
    if (isStored) await briefly(loadRestaurants(mallId, patience))
  },
  /**
   * For what is nothing without the partner: asks it where it has not answered, though the mall's shops
   * are fresh. An app that was closed before the first answer has no restaurants.
   */
  async fetchOwedRestaurants(mallId: number, patience?: Patience) {
    if (owed.get(mallId) ?? !DiningDBHelper.hasRestaurants(mallId))
      await loadRestaurants(mallId, patience)
  },
  /** Brings the rewards of the malls' shops up to date. Those of one mall are there without the others'. */
  async fetchDiningRewardData(mallIds: readonly number[]) {
    const { diningService } = await import('../partner/diningService')
    async function load(mallId: number) {
      const [reply] = await inOneLanguage(() => diningService.getDiningRewardData([mallId]))
      if (reply && shopStore.saveAllShopRewards(reply, mallId)) {
        saveMallRefreshTime(mallId, 'diningRewardLastRefreshTime')
      }
    }
    const failures = await inParts(mallIds.map(load))
    if (failures.length > 0 && failures.length === mallIds.length) throw failures[0]
  },
}
