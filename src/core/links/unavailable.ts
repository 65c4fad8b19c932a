import { alertDialog } from '@/core/alertDialog'
import { i18n } from '@/core/language/i18n'

/** What a link names is gone, or was never there. */
export function showUnavailable() {
  alertDialog('', i18n.t('txt_share_not_available_anymore'))
}

/** The same for rewards and merchant offers, in English whatever the interface speaks. */
export function showNotAvailableAnymore() {
  alertDialog('', 'Not available anymore.')
}
