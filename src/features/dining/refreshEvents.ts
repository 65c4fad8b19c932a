import { useEffect, useEffectEvent } from 'react'
import { DeviceEventEmitter } from 'react-native'
import type { DiningType } from './diningTypes'

/** How often the state of a queue and of the member's records is loaded again. */
export const REFRESH_INTERVAL_IN_SECOND = 60

/** Events of a list that was pulled down, for all open lists, even in other tabs. */
type RefreshEvents = {
  /** For lists of restaurants and shops, with the type of the one that was pulled down. */
  VittlyRefreshEvent: [diningType: DiningType]
  /** For lists of meals to pick up. */
  FoodOrderRefreshEvent: []
  /** For the member's own orders, which are often missing together with the meals of a mall. */
  MyOrdersRefreshEvent: []
}

export function emitRefresh<Name extends keyof RefreshEvents>(
  name: Name,
  ...payload: RefreshEvents[Name]
) {
  DeviceEventEmitter.emit(name, ...payload)
}

/** Runs `refresh` whenever any list was pulled down. */
export function useRefreshEvent(name: keyof RefreshEvents, refresh: () => void) {
  const run = useEffectEvent(refresh)
  useEffect(() => {
    const subscription = DeviceEventEmitter.addListener(name, () => run())
    return () => subscription.remove()
  }, [name])
}
