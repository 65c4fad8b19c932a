import type { Dispatch, UnknownAction } from '@reduxjs/toolkit'
import { useDispatch, useSelector } from 'react-redux'

/**
 * Each feature adds its own slices by declaration merging, and the shell combines their reducers:
 *
 *     declare module '@/core/state' {
 *       interface AppState { lockers: LockerState }
 *     }
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface AppState {}

export type AppDispatch = Dispatch<UnknownAction>

export type AppStore = {
  getState: () => AppState
  dispatch: AppDispatch
  subscribe: (listener: () => void) => () => void
}

let heldStore: AppStore | undefined

function requireStore(): AppStore {
  if (!heldStore) throw new Error('The store is used before the shell has made it.')
  return heldStore
}

/** The one store, for code outside of components. The shell sets it before anything renders. */
export const store: AppStore = {
  getState: () => requireStore().getState(),
  dispatch: action => requireStore().dispatch(action),
  subscribe: listener => requireStore().subscribe(listener),
}

export function setStore(madeStore: AppStore) {
  heldStore = madeStore
}

export const useAppDispatch: () => AppDispatch = useDispatch.withTypes<AppDispatch>()
export const useAppSelector = useSelector.withTypes<AppState>()
