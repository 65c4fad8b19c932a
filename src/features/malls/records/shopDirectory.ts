import type { LangText, Shop } from '@/core/database/records'
import type { TextKey } from '@/core/language/i18n'
import { i18nTranslator } from '@/core/language/i18nHelpers'
import { validDateTimeObj } from '@/core/values/dateWindows'
import { toText, toWholeNumber } from '@/core/values/fileValues'
import { isFiltered } from '@/core/values/lists'
import { ALL_MALL } from '@/core/values/mallIds'
import { getIdByData, getInfoByData, getLangTextByData } from './jsonTexts'
import { shopsOfMall, shopStore } from './shopStore'

/** A group of categories for the filter, before anything is chosen. */
export type DirectoryGroup = { groupId: number; categories: { id: number; name: LangText }[] }

/** Has no effect if everything is selected, or if it has no categories. */
type ChosenGroup = {
  groupId: number
  isAllSelected: boolean
  categories: readonly { id: number | string; selected: boolean }[]
}

type MallIds = number | readonly number[]

/** Whether a shop belongs to one of a group's chosen categories. */
type Matches = (shop: Shop, categoryIds: readonly unknown[]) => boolean

type Kind = {
  /** The field `shop_type` of its shops. */
  shopType: string
  /** The field `type` of its categories. */
  categoryType: string
  /** By the id of the group. */
  filters: readonly Matches[]
}

const E_TICKET = 0
const E_BOOKING = 1

/** The orders that need sorting here. For the others, shops keep the order in which they are stored. */
const SORT_CATEGORY = 1
const SORT_FLOOR = 3

const hasService: Matches = ({ ticket, table_booking }, services) =>
  (services.includes(E_TICKET) && toWholeNumber(ticket) === 1) ||
  (services.includes(E_BOOKING) && toWholeNumber(table_booking) === 1)

const hasCategory: Matches = ({ main_cat_id, cat_id }, categoryIds) =>
  isFiltered(categoryIds, main_cat_id, cat_id)

const dining: Kind = {
  shopType: '1',
  categoryType: 'Dining',
  filters: [hasService, hasCategory],
}
const shopping: Kind = { shopType: '0', categoryType: 'Shopping', filters: [hasCategory] }

function findShops({ shopType }: Kind, mallIds: MallIds): Shop[] {
  return [mallIds]
    .flat()
    .flatMap(shopsOfMall)
    .filter(({ shop_type }) => shop_type === shopType)
}

const categoriesOf = ({ categoryType }: Kind) =>
  shopStore.getShopCategories().filter(({ type }) => type === categoryType)

function createCategoryGroup(kind: Kind, groupId: number): DirectoryGroup {
  const categories = categoriesOf(kind).map(({ id, category_name_all }) => ({
    id,
    name: category_name_all ?? { en: '', sc: '', tc: '' },
  }))
  return { groupId, categories }
}

function createService(id: number, key: TextKey) {
  const { en, sc, tc } = i18nTranslator
  return { id, name: { en: en(key), sc: sc(key), tc: tc(key) } }
}

function filterByGroup(shops: Shop[], group: ChosenGroup | undefined, matches: Matches): Shop[] {
  if (!group || group.isAllSelected || group.categories.length === 0) return shops
  const chosen = group.categories.filter(({ selected }) => selected).map(({ id }) => id)
  return shops.filter(shop => matches(shop, chosen))
}

/** The shops whose name contains the keyword in any language. */
export function filterShopsBySearchKeyword(shops: readonly Shop[], keyword: string) {
  if (keyword.trim() === '') return shops
  const wanted = keyword.toLowerCase()
  return shops.filter(({ shop_name }) =>
    Object.values(getLangTextByData(shop_name)).some(name =>
      toText(name).toLowerCase().includes(wanted),
    ),
  )
}

function sortByText(shops: readonly Shop[], textOf: (shop: Shop) => string | undefined) {
  const { compare } = new Intl.Collator()
  return shops
    .map(shop => ({ shop, text: textOf(shop) ?? '' }))
    .sort((a, b) => compare(a.text, b.text))
    .map(({ shop }) => shop)
}

function sortShops(shops: readonly Shop[], sortIndex: number, kind: Kind): readonly Shop[] {
  if (sortIndex === SORT_CATEGORY) {
    const names = new Map(categoriesOf(kind).map(one => [one.id, one.category_name_all?.en]))
    return sortByText(shops, ({ display_main_cat }) => names.get(getIdByData(display_main_cat)))
  }
  if (sortIndex === SORT_FLOOR) {
    return sortByText(shops, ({ shopUnits }) => {
      const [unit] = getInfoByData<{ shop_unit: string }>(shopUnits)
      return unit?.shop_unit
    })
  }
  return shops
}

const createFilteredFetch =
  (kind: Kind) =>
  (
    mallId: number,
    sortIndex: number,
    groups: readonly ChosenGroup[],
    keyword: string,
    nearbyMalls: readonly number[] = [],
  ): readonly Shop[] => {
    const shops = findShops(kind, mallId === ALL_MALL ? nearbyMalls : mallId)
    const chosen = kind.filters.reduce((left, matches, id) => {
      const group = groups.find(({ groupId }) => groupId === id)
      return filterByGroup(left, group, matches)
    }, shops)
    return sortShops(filterShopsBySearchKeyword(chosen, keyword), sortIndex, kind)
  }

/** The shops of a mall that count as new today. */
export function findNewShops(mallId: number): Shop[] {
  const now = Date.now()
  return shopsOfMall(mallId).filter(
    ({ newShop, new_shop_start_date: start, new_shop_end_date: end }) =>
      newShop === '1' && start && validDateTimeObj(now, start, end),
  )
}

/** The lists of restaurants and shops: the part of `ShopsDBHelper` that finds many. */
export const shopDirectory = {
  fetchShopForDiningByMallId(mallIds: MallIds) {
    const services = [
      createService(E_TICKET, 'txt_dining_eticket'),
      createService(E_BOOKING, 'txt_dining_ebooking'),
    ]
    return {
      directory: findShops(dining, mallIds),
      filterGroups: [{ groupId: 0, categories: services }, createCategoryGroup(dining, 1)],
    }
  },
  fetchShopForShoppingByMallId(mallIds: MallIds) {
    return {
      shoppingData: findShops(shopping, mallIds),
      filterGroups: [createCategoryGroup(shopping, 0)],
    }
  },
  /** For all malls, it returns the restaurants of the nearby ones. */
  fetchDirectoryFromDBWithFilter: createFilteredFetch(dining),
  /** The same for shops. */
  fetchDirectoryShoppingFromDBWithFilter: createFilteredFetch(shopping),
  /** The first ten new restaurants in the mall, or new shops for the type "0". */
  fetchShopForNewExplore(mallId: number, shopType = dining.shopType): Shop[] {
    return findNewShops(mallId)
      .filter(({ shop_type }) => shop_type === shopType)
      .slice(0, 10)
  },
}
