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
  /** The number of answers that are still missing. */
  awaited: number
}

const families = {
  diningData: restaurantList,
  directory: diningDirectory,
  shoppingData: shoppingDirectory,
  shoppingRewardData: shopRewards,
  bookmarkedShops,
  nearbyData: nearbyLists,
}

/** The last request of each list in the slice, and its state, as all requests share `isLoading`. */
export type ListLoads = { [List in keyof typeof families]?: ListLoad }

export const reduceListLoads = createReducer<ListLoads>({}, builder => {
  for (const [list, { request, loaded, failed }] of Object.entries(families)) {
    const getLoad = (state: ListLoads) => state[list as keyof ListLoads]
    const end = (status: ListLoad['status']) => (state: ListLoads) => {
      const awaited = (getLoad(state)?.awaited ?? 1) - 1
      const load = { ...getLoad(state), awaited, status: awaited > 0 ? 'loading' : status }
      return { ...state, [list]: load }
    }
    builder
      .addCase(request.type as string, (state, { payload }: PayloadAction<Partial<ListLoad>>) => {
        // The rewards of several malls can load together. For the other lists, one answer is enough.
        const awaited = list === 'shoppingRewardData' ? (getLoad(state)?.awaited ?? 0) + 1 : 1
        return { ...state, [list]: { ...payload, awaited, status: 'loading' } }
      })
      .addCase(loaded.type, end('loaded'))
      .addCase(failed.type, end('failed'))
  }
})
