import { getWebViewURLPostfix } from '@/core/requests/webPageParameters'
import { getMemberId, getUserLogin } from '@/core/session/session'
import { buildSettings } from '@/core/settings/buildSettings'
import { store } from '@/core/state'
import { device } from '@/platform/device'

/** The ticketing site of the Vesk mall's cinema. */
export const VESKUri = buildSettings.VESK_URL

const isCinemaAddress = (address: string) => VESKUri !== '' && address.startsWith(VESKUri)

/** The cinema site needs to know who visits it, so all its pages are opened with these parameters. */
export const lacksCinemaParameters = (address: string) =>
  isCinemaAddress(address) && !address.includes('advid')

/** The first page of the cinema site for this member or guest, or the page of a film. */
export const getCinemaAddress = (filmId?: string) =>
  getVisitorAddress(filmId ? `${VESKUri}movie/${filmId}` : VESKUri)

/** The address of a page of the cinema site, with the data that it needs about this member or guest. */
export async function getVisitorAddress(page: string): Promise<string> {
  const memberToken = await getUserLogin()
  const phone = {
    advid: (await device.advertisingId().catch(() => null)) ?? '',
    did: await device.uniqueId(),
  }
  const member = {
    vid: String(getMemberId() ?? ''),
    membertoken: memberToken ?? '',
    verifytoken: store.getState().verifyToken.verifyToken ?? '',
  }
  const visitor = memberToken ? { ...member, ...phone } : phone

  // The whole address is decoded on its way, which would damage these values, so they are added afterwards.
  const names = Object.keys(visitor).map(name => `${name}=`)
  const address = new URL(
    await getWebViewURLPostfix(`${page}${page.includes('?') ? '&' : '?'}${names.join('&')}`),
  )
  for (const [name, value] of Object.entries(visitor)) {
    // If there is a push token, it has replaced the parameter with the device's own name.
    if (!address.searchParams.get(name)) address.searchParams.set(name, value)
  }
  return address.toString()
}

/** The cinema's result page for a payment that has ended on its error page; null for any other page. */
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
