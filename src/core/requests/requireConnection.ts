import { alertDialog } from '@/core/alertDialog'
import { i18n } from '@/core/language/i18n'
import { network } from '@/platform/network'

/**
 * For what takes, books or changes something: asked before it is sent. Without a connection the member
 * reads that nothing was sent, which nobody could tell once a request has failed on its way.
 */
export async function requireConnection(): Promise<boolean> {
  // A phone that can't tell may well be connected.
  const isOnline = await network.isOnline().catch(() => true)
  if (!isOnline) alertDialog('', i18n.t('txt_no_connection'))
  return isOnline
}
