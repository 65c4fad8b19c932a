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

/**
 * The malls that have a cinema, by their names or by their distance. The phone's position brings the
 * second order about by itself, unless the shopper has asked for the first one.
 */
export function useCinemas(hasMalls: boolean) {
  const [nearest, setNearest] = useState<Mall[]>()
  /** Undefined for as long as the shopper leaves it to the app. */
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
  // Malls that were still to be loaded have no distances yet.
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
