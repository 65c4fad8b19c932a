import { store } from '@/core/state'
import { zarvoJsonActions } from './zarvoJsonActions'

let hasStarted = false

/**
 * For each visit to the home page, except the first, as the start of the app has loaded the switches. Without a line,
 * the page repeats this until they come.
 */
export function refreshSwitches() {
  const { zarvoJson, isLoading } = store.getState().zarvoPointsConversion
  const areNew = !hasStarted && (isLoading || zarvoJson !== null)
  hasStarted = true
  if (!areNew) store.dispatch(zarvoJsonActions.requestZarvoJson())
}
