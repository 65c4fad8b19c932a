import type { PayloadAction } from '@reduxjs/toolkit'
import type { Shop } from '@/core/database/records'
import { addRequestCases, type Family } from '@/core/requestCases'
import { type FilterGroup, updateFilterGroups } from '@/ui/sortAndFilter/filterGroups'
import { DINING_DIRECTORY, DIRECTORY_SHOPPING } from '../diningTypes'
import {
  type Builder,
  type DiningState,
  done,
  initially,
  initialState,
  type NearbyEntry,
} from './diningState'
import * as list from './listActions'

const withGroups = (filter: DiningState['directoryFilter'], filterGroups: FilterGroup[]) => ({
  ...filter,
  filterGroups,
})

const narrowFilter = (
  filter: DiningState['directoryFilter'],
  { sortIndex, filterGroups }: list.DirectoryFilter,
) => ({ sortIndex, filterGroups: updateFilterGroups(filter.filterGroups, filterGroups) })

const fillNearby = (nearbyData: readonly NearbyEntry[], shops: readonly Shop[]) =>
  nearbyData.map(({ nearbyMallInfo }) => ({
    nearbyMallInfo,
    items: shops.filter(({ mall_id }) => mall_id === nearbyMallInfo.mallId),
  }))

/** Rows from the restaurant partner have its id instead of the shop's. */
type Row = Pick<Shop, 'id' | 'isbookmark'> & { rId?: number }

const turnBookmark =
  ({ id, vittly }: Shop) =>
  <Entry extends Row>(entries: readonly Entry[]): Entry[] =>
    entries.map(entry =>
      entry.id === id || (vittly && entry.rId === vittly)
        ? { ...entry, isbookmark: !entry.isbookmark }
        : entry,
    )

type Shops<Field extends string> = Record<Field, readonly Shop[]>
type ShopsToNarrow<Field extends string> = Shops<Field> & { filterGroups: FilterGroup[] }

/** The cases of a directory, and of the search that narrows it and the nearby malls. */
function addDirectory<Field extends 'directory' | 'shoppingData'>(
  builder: Builder,
  field: Field,
  directory: Family<ShopsToNarrow<Field>>,
  search: Family<Shops<Field>>,
) {
  const filter = `${field}Filter` as const
  builder
    .addCase(directory.request.type, state => ({
      ...state,
      ...initially([field, filter]),
      isLoading: true,
      error: null,
    }))
    .addCase(directory.loaded.type, (state, { payload }: PayloadAction<ShopsToNarrow<Field>>) => ({
      ...state,
      ...done,
      [field]: payload[field],
      [filter]: withGroups(state[filter], payload.filterGroups),
    }))
    // The stored shops stay.
    .addCase(directory.failed.type, (state, { payload }: PayloadAction<unknown>) => ({
      ...state,
      isLoading: false,
      error: payload,
    }))
    .addCase(search.request.type, (state, { payload }: PayloadAction<list.DirectoryFilter>) => ({
      ...state,
      [filter]: narrowFilter(state[filter], payload),
      searchKeyword: payload.searchKeyword,
    }))
    .addCase(search.loaded.type, (state, { payload }: PayloadAction<Shops<Field>>) => ({
      ...state,
      [field]: payload[field],
      nearbyData: fillNearby(state.nearbyData, payload[field]),
    }))
    .addCase(search.failed.type, (state, { payload }: PayloadAction<unknown>) => ({
      ...state,
      error: payload,
    }))
}

function addNearby(builder: Builder) {
  builder
    .addCase(list.setNearestMall, (state, { payload }) => ({
      ...state,
      nearbyData: payload.map(nearbyMallInfo => ({ nearbyMallInfo, items: [] })),
    }))
    .addCase(list.nearbyLists.request, (state, { payload }) => ({
      ...state,
      isLoading: true,
      nearbyData: [],
      nearbyScreen: payload.diningType,
      error: null,
    }))
    .addCase(list.nearbyLists.loaded, (state, { payload }) => {
      const { nearbyData, diningType, filterGroups } = payload
      const { directoryFilter, shoppingDataFilter } = state
      return {
        ...state,
        ...done,
        nearbyData,
        ...(diningType === DINING_DIRECTORY && {
          directoryFilter: withGroups(directoryFilter, filterGroups),
        }),
        ...(diningType === DIRECTORY_SHOPPING && {
          shoppingDataFilter: withGroups(shoppingDataFilter, filterGroups),
        }),
      }
    })
    // The malls that have been loaded stay.
    .addCase(list.nearbyLists.failed, (state, { payload }) => ({
      ...state,
      isLoading: false,
      error: payload,
    }))
}

export function addListCases(builder: Builder) {
  addDirectory(builder, 'directory', list.diningDirectory, list.diningFilter)
  addDirectory(builder, 'shoppingData', list.shoppingDirectory, list.shoppingFilter)
  addNearby(builder)
  // The list repeats this request, and keeping the error avoids that the same one counts as new.
  addRequestCases(builder, list.restaurantList, ['diningData', 'hasVittlyUrl'], initialState, {
    keepsError: 'whileLoading',
    keeps: 'whenFailed',
  })
  addRequestCases(builder, list.bookmarkedShops, 'bookmarkedShops', initialState)
  addRequestCases(builder, list.shopRewards, [], initialState)
  builder
    .addCase(list.searchDining, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(list.resetDiningSearch, state => ({ ...state, searchKeyword: '' }))
    .addCase(list.bookmarkToggle.loaded, (state, { payload: shop }) => {
      const turn = turnBookmark(shop)
      return {
        ...state,
        shoppingData: turn(state.shoppingData),
        directory: turn(state.directory),
        diningData: turn(state.diningData),
        nearbyData: state.nearbyData.map(entry => ({ ...entry, items: turn(entry.items) })),
        bookmarkedShops: state.bookmarkedShops.filter(({ id }) => id !== shop.id),
      }
    })
}
