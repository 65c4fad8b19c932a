import { links } from '@/platform/links'
import { alertDialog } from './alertDialog'
import { i18n } from './i18n'

const MAPS = 'https://www.google.com/maps'

/** Takes a position, or the names of a place and its address. */
export const createMapLink = (lat: string | number, lng: string | number) =>
  `${MAPS}/search/?api=1&query=${encodeURIComponent(lat)},${encodeURIComponent(lng)}`

export const createNavigatorMapLink = (lat: string | number, lng: string | number) =>
  `${MAPS}/dir/?api=1&destination=${lat},${lng}&travelmode=driving`

/** Opens an address with whatever app can, and tells the user when there is none. */
export async function openMapLink(url: string): Promise<void> {
  const isOpen = await tryOpen(url).catch(() => false)
  if (!isOpen) alertDialog(i18n.t('txt_error'), i18n.t('err_open_link'))
}

async function tryOpen(url: string): Promise<boolean> {
  if (!(await links.canOpen(url))) return false
  await links.open(url)
  return true
}
