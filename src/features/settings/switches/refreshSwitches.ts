import { store } from '@/core/state'
import { zarvoJsonActions } from './zarvoJsonActions'

let hasStarted = false

/** For the home page, at each visit. Before the first one the start has asked for the switches already. */
export function refreshSwitches() {
  const { zarvoJson, isLoading } = store.getState().zarvoPointsConversion
  const areNew = !hasStarted && (isLoading || zarvoJson !== null)
  hasStarted = true
  if (!areNew) store.dispatch(zarvoJsonActions.requestZarvoJson())
}
