import { useAppSelector } from '@/core/state'
import { getMallIdsFromCurrentLocation } from '@/core/values/distances'
import { useMallLocation } from './useMallLocation'

/** The malls of which a list shows something: the selected one or, for all malls, the three nearest. */
export function useListedMalls() {
  const malls = useAppSelector(state => state.allMallList.malls)
  const location = useMallLocation()
  const { selectedMall, isAllMalls, currentLocation, isLocating } = location
  const needsLocation = isAllMalls && !currentLocation
  return {
    selectedMall,
    isAllMalls,
    mallIds: getMallIdsFromCurrentLocation(selectedMall, malls, currentLocation),
    /** The nearest malls may still come. */
    isLocating: needsLocation && isLocating,
    /** Looks for the position, which a list without one does in place of loading. */
    locate: needsLocation ? () => void location.checkGeolocationPermission() : undefined,
  }
}
