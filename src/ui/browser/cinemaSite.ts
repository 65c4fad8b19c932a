import { buildSettings } from '@/core/buildSettings'
import { getMemberId, getUserLogin } from '@/core/session'
import { store } from '@/core/state'
import { getWebViewURLPostfix } from '@/core/webPageParameters'
import { device } from '@/platform/device'

/** The ticketing site of the Vesk mall's cinema. */
export const VESKUri = buildSettings.VESK_URL

export const isCinemaAddress = (address: string) => VESKUri !== '' && address.startsWith(VESKUri)

/** The cinema site wants to know who comes, so no page of it opens without these parameters. */
export const lacksCinemaParameters = (address: string) =>
  isCinemaAddress(address) && !address.includes('advid')

/** Where the cinema site opens for this member or guest, at one film if it is given. */
export const getCinemaAddress = (filmId?: string) =>
  getVisitorAddress(filmId ? `${VESKUri}movie/${filmId}` : VESKUri)

/** The address of a page of the cinema site with what it wants to know about this member or guest. */
export async function getVisitorAddress(page: string): Promise<string> {
  const advertisingId = (await device.advertisingId().catch(() => null)) ?? ''
  const memberToken = await getUserLogin()
  const phone = `advid=${advertisingId}&did=${await device.uniqueId()}`
  const { verifyToken } = store.getState().verifyToken
  const member = `vid=${getMemberId() ?? ''}&membertoken=${memberToken}&verifytoken=${verifyToken ?? ''}`
  const parameters = memberToken ? `${member}&${phone}` : phone
  return getWebViewURLPostfix(`${page}${page.includes('?') ? '&' : '?'}${parameters}`)
}

/** The cinema's own result page for a payment that ended on its error page; null for any other page. */
export function getPaymentResultAddress(errorUrl: string, shownAddress: string): string | null {
  const isErrorPage = /^https?:\/\/[^/]+.*\/Error\.asp/.test(errorUrl)
  if (!isErrorPage || !isCinemaAddress(shownAddress)) return null
  const [, query = ''] = shownAddress.split('?')
  const [, reason = ''] = errorUrl.split('R=')
  return `${VESKUri}payment/result?${query}&r=${decode(reason)}`
}

function decode(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}
