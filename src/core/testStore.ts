import {
  configureStore,
  createAction,
  type Middleware,
  type Reducer,
  Tuple,
  type UnknownAction,
} from '@reduxjs/toolkit'
import type { Feature } from './feature'
import { runWorkers } from './runWorkers'
import { type AppState, type AppStore, setStore } from './state'

type Some<Value> = Value extends readonly unknown[]
  ? Value
  : Value extends object
    ? { [Key in keyof Value]?: Some<Value[Key]> }
    : Value

/** The parts of the state that a test needs. */
export type Slices = Some<AppState>

type TestStore = AppStore & {
  /** Merges these fields into the slices, as if other features had set them. */
  have: (slices: Slices) => void
  /** All actions, those of workers too. */
  dispatched: UnknownAction[]
}

const have = createAction<Record<string, object>>('HAVE')

/** Slices of other features hold what `slices` gives, and their workers do nothing. */
export function startTestStore(
  tested: Feature | readonly Feature[],
  slices: Slices = {},
): TestStore {
  const features = ([] as Feature[]).concat(tested)
  const own = features.flatMap(({ reducers = {} }) =>
    Object.entries(reducers as Record<string, Reducer<object>>),
  )
  const workers = features.flatMap(feature => Object.values(feature.workers ?? {}).flat())
  const reduce = (state: Record<string, object> = {}, action: UnknownAction) => {
    const next = { ...state }
    for (const [name, reducer] of own) next[name] = reducer(state[name], action)
    if (have.match(action)) {
      for (const [name, fields] of Object.entries(action.payload)) {
        next[name] = { ...next[name], ...fields }
      }
    }
    return next
  }
  const dispatched: UnknownAction[] = []
  const record: Middleware = () => next => action => {
    if (!have.match(action)) dispatched.push(action as UnknownAction)
    return next(action)
  }
  const store = configureStore({
    reducer: reduce,
    middleware: () => new Tuple(record, runWorkers(workers)),
  })
  const testStore = {
    ...(store as unknown as AppStore),
    have: (given: Slices) => void store.dispatch(have(given)),
    dispatched,
  }
  testStore.have(slices)
  setStore(testStore)
  return testStore
}
