import { configureStore, Tuple } from '@reduxjs/toolkit'
import { runWorkers } from '@/core/runWorkers'
import { setStore } from '@/core/state'
import { rootReducer } from './rootReducer'
import { rootWorkers } from './rootWorkers'

export const appStore = configureStore({
  reducer: rootReducer,
  // The state holds whole replies and stored records: walking through them at every action, as the
  // usual checks do, makes development builds crawl.
  middleware: () => new Tuple(runWorkers(rootWorkers)),
})
setStore(appStore)
