import { combineReducers, configureStore, Tuple } from '@reduxjs/toolkit'
import { runWorkers } from '@/core/runWorkers'
import { setStore } from '@/core/state'
import { reducers, workers } from './features'

export const appStore = configureStore({
  reducer: combineReducers(reducers),
  // Redux tools in the browser show every action, including the login with its password.
  devTools: __DEV__,
  // The usual checks go through the whole state at every action, which makes development builds very slow.
  middleware: () => new Tuple(runWorkers(workers)),
})
setStore(appStore)
