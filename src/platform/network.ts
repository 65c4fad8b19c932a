import { getNetworkStateAsync } from 'expo-network'
import { AppState } from 'react-native'
import { withTimeout } from './withTimeout'

/** In milliseconds. */
const LONGEST_WAIT = 5000
const STEP = 250

async function isConnected(): Promise<boolean> {
  const state = await getNetworkStateAsync()
  // Android reports no connection for types that it does not know, such as a cable.
  return state.isConnected !== false || state.isInternetReachable === true
}

/** Doesn't fail: if the phone can't tell, it may well be connected. */
const awaitLine = () =>
  withTimeout(LONGEST_WAIT, async signal => {
    while (!signal.aborted && !(await isConnected())) {
      await new Promise(resolve => setTimeout(resolve, STEP))
    }
  }).catch(() => undefined)

/** The wait since the last return to the app. Undefined while the app is in the background. */
let waking: Promise<void> | undefined = Promise.resolve()
AppState.addEventListener('change', state => {
  if (state === 'background') waking = undefined
  else waking ??= awaitLine()
})

export const network = {
  /**
   * Waits for the line of a phone that has slept, which may come back some seconds later than its screen.
   * Also while the app is in the background: an iPhone's app hears of links and timers before its return.
   */
  whenAwake: () => waking ?? awaitLine(),

  /** Whether there is a connection at all. Only a request can tell whether a server can be reached. */
  async isOnline(): Promise<boolean> {
    await network.whenAwake()
    return isConnected()
  },
}
