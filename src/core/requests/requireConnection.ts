import { alertDialog } from '@/core/alertDialog'
import { i18n } from '@/core/language/i18n'
import { network } from '@/platform/network'

/**
 * Called before a request that pays, books or changes something. Without a connection, the member is told
 * that nothing was sent. After a failed request nobody could be sure of that.
 */
export async function requireConnection(): Promise<boolean> {
  // If the phone can't tell, it may well be connected.
  const isOnline = await network.isOnline().catch(() => true)
  if (!isOnline) alertDialog('', i18n.t('txt_no_connection'))
  return isOnline
}
