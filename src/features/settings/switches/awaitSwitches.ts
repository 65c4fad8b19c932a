import { networkDialog } from '@/core/requests/networkAlerts'
import { answered } from '@/core/runWorkers'
import { store } from '@/core/state'
import { zarvoJsonActions } from './zarvoJsonActions'

type Waiting = { load: (work: () => Promise<unknown>) => Promise<unknown> }

/** Waits for the remote switches, which may be missing if a link has started the app, or after a bad start. */
export async function awaitSwitches({ load }: Waiting) {
  const getSwitches = () => store.getState().zarvoPointsConversion.zarvoJson
  if (!getSwitches()) {
    await load(() => answered(store.dispatch(zarvoJsonActions.requestZarvoJson())))
    if (!getSwitches()) networkDialog()
  }
  return getSwitches()
}
