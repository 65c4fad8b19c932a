import { alertDialog } from '@/core/alertDialog'
import { i18n } from '@/core/language/i18n'

/** For a link to something that is gone or never existed. */
export function showUnavailable() {
  alertDialog('', i18n.t('txt_share_not_available_anymore'))
}

/** The same for rewards and merchant offers, always in English. */
export function showNotAvailableAnymore() {
  alertDialog('', 'Not available anymore.')
}
