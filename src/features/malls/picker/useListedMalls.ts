import { useRecords } from '@/core/database/useRecords'
import { getMallIdsFromCurrentLocation } from '@/core/values/distances'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import { useMallLocation } from './useMallLocation'

/** The malls for a list: the selected one or, for all malls, the three nearest. */
export function useListedMalls() {
  const malls = useRecords(mallDBHelper.fetchMalls)
  const location = useMallLocation()
  const { selectedMall, isAllMalls, currentLocation, isLocating } = location
  const needsLocation = isAllMalls && !currentLocation
  return {
    selectedMall,
    isAllMalls,
    mallIds: getMallIdsFromCurrentLocation(selectedMall, malls, currentLocation),
    /** Whether the nearest malls are still being looked for. */
    isLocating: needsLocation && isLocating,
    /** Looks for the position; without one, a list does this instead of loading. */
    locate: needsLocation ? () => void location.checkGeolocationPermission() : undefined,
  }
}
