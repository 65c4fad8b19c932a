import { useEffect, useEffectEvent } from 'react'
import { DeviceEventEmitter } from 'react-native'
import type { DiningType } from '@/features/malls/partner/diningTypes'

/** How often the state of a queue, and of the member's own records, is asked for again. */
export const REFRESH_INTERVAL_IN_SECOND = 60

/** What a list that is pulled down tells all lists that are open, also those in other tabs. */
type RefreshEvents = {
  /** To lists of restaurants and shops, with the kind of the one that was pulled. */
  VittlyRefreshEvent: [diningType: DiningType]
  /** To lists of meals to pick up. */
  FoodOrderRefreshEvent: []
}

export function emitRefresh<Name extends keyof RefreshEvents>(
  name: Name,
  ...payload: RefreshEvents[Name]
) {
  DeviceEventEmitter.emit(name, ...payload)
}

/** Does the work whenever some list has been pulled down. */
export function useRefreshEvent(name: keyof RefreshEvents, refresh: () => void) {
  const run = useEffectEvent(refresh)
  useEffect(() => {
    const subscription = DeviceEventEmitter.addListener(name, () => run())
    return () => subscription.remove()
  }, [name])
}
