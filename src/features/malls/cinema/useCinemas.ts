import { useEffect, useState } from 'react'
import type { Mall } from '@/core/database/records'
import { calculateDistance } from '@/core/values/distances'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import type { Place } from '@/platform/location'
import { useLocation } from '@/ui/location/useLocation'

function findNearest({ lat, long }: Place): Mall[] {
  for (const { id, loc_latitude, loc_longitude } of mallDBHelper.fetchMalls()) {
    const distance = calculateDistance(lat, long, loc_latitude, loc_longitude, 'K')
    mallDBHelper.updateDistanceInDB(id, distance)
  }
  return mallDBHelper.fetchMallsWithMoviesSortByDistance()
}

/** Sorted by distance as soon as the position is known, unless the shopper has chosen the other order. */
export function useCinemas(hasMalls: boolean) {
  const [nearest, setNearest] = useState<Mall[]>()
  const [wish, setWish] = useState<'name' | 'distance'>()
  const isByDistance = wish ? wish === 'distance' : nearest !== undefined
  const isWaiting = isByDistance && !nearest

  const { checkGeolocationPermission } = useLocation({
    skipAutoCheck: true,
    onLocation: place => setNearest(findNearest(place)),
    onLocationFailed: () => setWish(held => (held === 'distance' ? undefined : held)),
    onApplicationReactive: () => {
      if (isWaiting) void checkGeolocationPermission(false)
    },
  })
  // If the malls are loaded later, their distances have to be calculated again.
  useEffect(() => {
    if (hasMalls) void checkGeolocationPermission(false)
  }, [hasMalls, checkGeolocationPermission])

  function sort(order: 'name' | 'distance') {
    setWish(order)
    if (order === 'distance' && !nearest && !isWaiting) void checkGeolocationPermission(true)
  }

  const cinemas = isByDistance ? (nearest ?? []) : mallDBHelper.fetchMallsWithMovies()
  return { cinemas, isByDistance, isWaiting, sort }
}
