import type { LinkContext } from '@/core/links/linkHandler'
import { networkDialog } from '@/core/requests/networkAlerts'
import { answered } from '@/core/runWorkers'
import { store } from '@/core/state'
import { zarvoJsonActions } from './zarvoJsonActions'

/** Waits for the remote switches, which may not be loaded yet if a link has started the app. */
export async function awaitSwitches({ load }: LinkContext) {
  const getSwitches = () => store.getState().zarvoPointsConversion.zarvoJson
  if (!getSwitches()) {
    await load(() => answered(store.dispatch(zarvoJsonActions.requestZarvoJson())))
    if (!getSwitches()) networkDialog()
  }
  return getSwitches()
}
