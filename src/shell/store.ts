import { configureStore, isAction, type Middleware, Tuple } from '@reduxjs/toolkit'
import { logFailure } from '@/core/reportFailure'
import { setStore } from '@/core/state'
import type { Worker } from '@/core/workers'
import { rootReducer } from './rootReducer'
import { rootWorkers } from './rootWorkers'

/**
 * Starts the workers of an action once the reducers have seen it. A worker that fails ends alone:
 * the others, and its own next run, go on.
 */
export function runWorkers(workers: readonly Worker[]): Middleware {
  const workersOf = new Map<string, Worker[]>()
  for (const worker of workers) {
    workersOf.set(worker.type, [...(workersOf.get(worker.type) ?? []), worker])
  }
  return ({ dispatch, getState }) =>
    next =>
    action => {
      const result = next(action)
      if (!isAction(action)) return result
      for (const { type, run } of workersOf.get(action.type) ?? []) {
        const work = async () => run(action, { dispatch, getState })
        work().catch(logFailure(`The worker of ${type} failed`))
      }
      return result
    }
}

export const appStore = configureStore({
  reducer: rootReducer,
  // The state holds whole replies and stored records: walking through them at every action, as the
  // usual checks do, makes development builds crawl.
  middleware: () => new Tuple(runWorkers(rootWorkers)),
})
setStore(appStore)
