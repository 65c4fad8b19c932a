import { openLink } from './openLink'

const MAPS = 'https://www.google.com/maps'

/** Takes a position, or the name and the address of a place. */
export const createMapLink = (lat: string | number, lng: string | number) =>
  `${MAPS}/search/?api=1&query=${encodeURIComponent(lat)},${encodeURIComponent(lng)}`

export const createNavigatorMapLink = (lat: string | number, lng: string | number) =>
  `${MAPS}/dir/?api=1&destination=${lat},${lng}&travelmode=driving`

export const openMapLink = openLink
