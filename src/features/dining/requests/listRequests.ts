import type { Shop } from '@/core/database/records'
import { inParts } from '@/core/inParts'
import {
  DINING_BOOK_TABLE,
  DINING_DIRECTORY,
  DINING_PICKUP,
  DINING_TICKET_NOW,
  type DiningType,
  DIRECTORY_SHOPPING,
} from '@/features/malls/partner/diningTypes'
import { DiningDBHelper } from '@/features/malls/records/diningDBHelper'
import { type DirectoryGroup, shopDirectory } from '@/features/malls/records/shopDirectory'
import { shopStore } from '@/features/malls/records/shopStore'
import type { FilterGroup } from '@/ui/sortAndFilter/filterGroups'
import { buildShopRewardMap, type ShopRewardMap } from '../records/shopRewardRows'
import type { NearbyMall } from '../state/diningState'
import type { DirectoryFilter, NearbyLists } from '../state/listActions'

/** At first nothing is left out. */
const toAllSelectedFilterGroups = (groups: readonly DirectoryGroup[]): FilterGroup[] =>
  groups.map(({ groupId, categories }) => ({
    groupId,
    isAllSelected: true,
    categories: categories.map(category => ({ ...category, selected: true })),
  }))

async function refreshShops(mallId: number) {
  if (DiningDBHelper.checkToCallDiningServer(mallId)) await DiningDBHelper.fetchShopData(mallId)
}

/** For lists of restaurants, which are wrong without what the partner says of them. */
async function refreshRestaurants(mallId: number) {
  await refreshShops(mallId)
  await DiningDBHelper.fetchOwedRestaurants(mallId)
}

function findRestaurants(mallId: number, diningType: DiningType): Shop[] {
  if (diningType === DINING_TICKET_NOW) return DiningDBHelper.fetchDiningTicketNow(mallId)
  const isBookable = diningType === DINING_BOOK_TABLE || diningType === DINING_DIRECTORY
  return isBookable ? DiningDBHelper.fetchDiningBookTable(mallId) : []
}

export async function listRestaurants(mallId: number, diningType: DiningType) {
  if (DiningDBHelper.getAllDiningAPIURL(mallId).length === 0) {
    return { hasVittlyUrl: false, diningData: [] }
  }
  await refreshRestaurants(mallId)
  return { hasVittlyUrl: true, diningData: findRestaurants(mallId, diningType) }
}

export async function listDiningDirectory(mallId: number) {
  await refreshShops(mallId)
  const { directory, filterGroups } = shopDirectory.fetchShopForDiningByMallId(mallId)
  return { directory, filterGroups: toAllSelectedFilterGroups(filterGroups) }
}

export async function listShoppingDirectory(mallId: number) {
  await refreshShops(mallId)
  const { shoppingData, filterGroups } = shopDirectory.fetchShopForShoppingByMallId(mallId)
  return { shoppingData, filterGroups: toAllSelectedFilterGroups(filterGroups) }
}

type Fetch = typeof shopDirectory.fetchDirectoryFromDBWithFilter

const filterWith =
  (fetch: Fetch) =>
  ({ mallId, sortIndex, filterGroups, searchKeyword, nearbyMalls }: DirectoryFilter) =>
    fetch(mallId, sortIndex, filterGroups, searchKeyword, nearbyMalls)

export const filterDining = filterWith(shopDirectory.fetchDirectoryFromDBWithFilter)
export const filterShopping = filterWith(shopDirectory.fetchDirectoryShoppingFromDBWithFilter)

export const { getFavoriteShops, updateBookMark } = shopStore

/** What a kind of list shows of a mall, and by what it can be narrowed. */
function findNearby(mallId: number, diningType: DiningType) {
  const dining = () => shopDirectory.fetchShopForDiningByMallId(mallId)
  const shopping = () => shopDirectory.fetchShopForShoppingByMallId(mallId)
  if (diningType === DINING_DIRECTORY) {
    const { directory, filterGroups } = dining()
    return { items: directory, groups: filterGroups }
  }
  if (diningType === DIRECTORY_SHOPPING) {
    const { shoppingData, filterGroups } = shopping()
    return { items: shoppingData, groups: filterGroups }
  }
  if (diningType === DINING_PICKUP) {
    const [restaurants, shops] = [dining(), shopping()]
    return {
      items: [...restaurants.directory, ...shops.shoppingData],
      groups: [...restaurants.filterGroups, ...shops.filterGroups],
    }
  }
  return { items: findRestaurants(mallId, diningType), groups: [] }
}

/**
 * The lists of the nearby malls. A mall that is long in coming holds the others up only for a moment, and one
 * that fails takes none along: `show` then gets those that are there.
 */
export async function listNearby(
  malls: readonly NearbyMall[],
  diningType: DiningType,
  show: (lists: NearbyLists) => void,
): Promise<NearbyLists> {
  const isOfPartner = diningType === DINING_TICKET_NOW || diningType === DINING_BOOK_TABLE
  const refresh = isOfPartner ? refreshRestaurants : refreshShops
  const loaded = new Set<NearbyMall>()
  const loading = malls.map(async mall => {
    await refresh(mall.mallId)
    loaded.add(mall)
  })

  function collect(): NearbyLists {
    const there = malls.filter(mall => loaded.has(mall))
    const found = there.map(({ mallId }) => findNearby(mallId, diningType))
    return {
      nearbyData: there.map((nearbyMallInfo, place) => ({
        nearbyMallInfo,
        items: found[place]!.items,
      })),
      diningType,
      // They are the same in every mall.
      filterGroups: toAllSelectedFilterGroups(found[0]?.groups ?? []),
    }
  }

  const showLoaded = () => loaded.size > 0 && show(collect())
  const failures = await inParts(loading, showLoaded)
  if (failures.length === 0) return collect()
  showLoaded()
  throw failures[0]
}

/** The rewards of all shops, which take a while to sort, until newer ones come. */
let cachedShopRewardMap: ShopRewardMap | null = null

export async function listShopRewards(mallIds: readonly number[]) {
  const stale = mallIds.filter(DiningDBHelper.checkToCallDiningRewardServer)
  if (stale.length > 0) {
    cachedShopRewardMap = null
    await DiningDBHelper.fetchDiningRewardData(stale)
    // Another request may have put the older rewards in order in the meantime.
    cachedShopRewardMap = null
  }
  cachedShopRewardMap ??= buildShopRewardMap(shopStore.fetchShopRewards())
  return { shoppingRewardData: cachedShopRewardMap }
}
