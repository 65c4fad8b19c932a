import type { Place } from '@/platform/location'
import { ALL_MALL } from './mallIds'

type PlacedMall = { id: number; loc_latitude: number; loc_longitude: number }

const STATUTE_MILES_PER_DEGREE = 60 * 1.1515
const unitsPerMile: Record<string, number | undefined> = { K: 1.609344, N: 0.8684 }

const toRadians = (degrees: number) => (degrees * Math.PI) / 180

/** The distance on the globe: "K" for kilometres, "N" for nautical miles, otherwise statute miles. */
export function calculateDistance(
  lat1: number,
  lon1: number,
  lat2: number,
  lon2: number,
  unit?: string,
): number {
  if (lat1 === lat2 && lon1 === lon2) return 0
  const [from, to, difference] = [toRadians(lat1), toRadians(lat2), toRadians(lon1 - lon2)]
  const cosine =
    Math.sin(from) * Math.sin(to) + Math.cos(from) * Math.cos(to) * Math.cos(difference)
  // Rounding can lift the cosine of neighbouring points above 1.
  const degrees = (Math.acos(Math.min(cosine, 1)) * 180) / Math.PI
  return degrees * STATUTE_MILES_PER_DEGREE * (unitsPerMile[unit ?? ''] ?? 1)
}

/** The distance between two points of the screen. */
export function calcDistance(x1: number, y1: number, x2: number, y2: number): number {
  return Math.hypot(x2 - x1, y2 - y1)
}

/** The nearest malls, nearest first; none if the position is unknown. */
export function getNearestMalls(
  malls: readonly PlacedMall[],
  position: Place | null | undefined,
  count = 3,
): { mallId: number }[] {
  if (!position) return []
  return malls
    .map(({ id, loc_latitude, loc_longitude }) => ({
      mallId: id,
      distance: calculateDistance(position.lat, position.long, loc_latitude, loc_longitude, 'K'),
    }))
    .sort((one, other) => one.distance - other.distance)
    .slice(0, count)
    .map(({ mallId }) => ({ mallId }))
}

/** The selected mall, or the nearest ones if all malls are selected. */
export function getMallIdsFromCurrentLocation(
  mallId: number,
  malls: readonly PlacedMall[],
  position: Place | null | undefined,
): number[] {
  return mallId === ALL_MALL ? getNearestMalls(malls, position).map(mall => mall.mallId) : [mallId]
}

/** The mall to show for something that is valid in several. */
export function getMallIdFromAvailableIds(
  mallId: number | null | undefined,
  mallIds: readonly number[] | null | undefined,
): number {
  return mallId && mallId > 0 ? mallId : (mallIds?.[0] ?? 0)
}
