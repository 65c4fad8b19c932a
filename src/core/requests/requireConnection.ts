import { alertDialog } from '@/core/alertDialog'
import { i18n } from '@/core/language/i18n'
import { network } from '@/platform/network'

/** For payments, bookings and changes: only before the request can one be sure that nothing was sent. */
export async function requireConnection(): Promise<boolean> {
  // If the phone can't tell, it may well be connected.
  const isOnline = await network.isOnline().catch(() => true)
  if (!isOnline) alertDialog('', i18n.t('txt_no_connection'))
  return isOnline
}
