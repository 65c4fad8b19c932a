import { combineReducers, configureStore, Tuple } from '@reduxjs/toolkit'
import { runWorkers } from '@/core/runWorkers'
import { setStore } from '@/core/state'
import { reducers, workers } from './features'

export const appStore = configureStore({
  reducer: combineReducers(reducers),
  // A browser's Redux tools show every action, the login with its password included.
  devTools: __DEV__,
  // The state holds whole replies and stored records: walking through them at every action, as the
  // usual checks do, makes development builds crawl.
  middleware: () => new Tuple(runWorkers(workers)),
})
setStore(appStore)
