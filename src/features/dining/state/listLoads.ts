import { createReducer, type PayloadAction } from '@reduxjs/toolkit'
import type { DiningType } from '../diningTypes'
import {
  bookmarkedShops,
  diningDirectory,
  nearbyLists,
  restaurantList,
  shoppingDirectory,
  shopRewards,
} from './listActions'

type ListLoad = {
  status: 'loading' | 'loaded' | 'failed'
  selectedMall?: number
  diningType?: DiningType
}

const families = {
  diningData: restaurantList,
  directory: diningDirectory,
  shoppingData: shoppingDirectory,
  shoppingRewardData: shopRewards,
  bookmarkedShops,
  nearbyData: nearbyLists,
}

/**
 * What each list of the slice was last asked for, and how that went. All screens share the lists, and
 * all requests share `isLoading`, which says nothing of a single one.
 */
export type ListLoads = { [List in keyof typeof families]?: ListLoad }

export const reduceListLoads = createReducer<ListLoads>({}, builder => {
  for (const [list, { request, loaded, failed }] of Object.entries(families)) {
    const end = (status: ListLoad['status']) => (state: ListLoads) => ({
      ...state,
      [list]: { ...state[list as keyof ListLoads], status },
    })
    builder
      .addCase(request.type as string, (state, { payload }: PayloadAction<Partial<ListLoad>>) => ({
        ...state,
        [list]: { ...payload, status: 'loading' },
      }))
      .addCase(loaded.type, end('loaded'))
      .addCase(failed.type, end('failed'))
  }
})
