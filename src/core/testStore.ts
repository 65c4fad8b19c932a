import { combineReducers, configureStore, type Reducer, Tuple } from '@reduxjs/toolkit'
import type { Feature } from './feature'
import { runWorkers } from './runWorkers'
import { type AppState, type AppStore, setStore } from './state'

export type Slices = { [Slice in keyof AppState]?: Partial<AppState[Slice]> }

const begin = { type: 'BEGIN' }

/**
 * For tests: the app's store with the slices and workers of one feature. `slices` tells how these
 * begin, and what slices of other features hold, which never changes.
 */
export function startTestStore(
  { reducers = {}, workers = {} }: Feature,
  slices: Slices = {},
): AppStore {
  const own = reducers as Record<string, Reducer<object>>
  const given = Object.entries(slices) as [name: string, slice: object][]
  const others = given.map(([name, slice]) => [name, () => slice] as const)
  const store = configureStore({
    reducer: combineReducers({ ...Object.fromEntries(others), ...own }),
    preloadedState: Object.fromEntries(
      given.map(([name, slice]) => [name, { ...own[name]?.(undefined, begin), ...slice }]),
    ),
    middleware: () => new Tuple(runWorkers(Object.values(workers).flat())),
  }) as unknown as AppStore
  setStore(store)
  return store
}
