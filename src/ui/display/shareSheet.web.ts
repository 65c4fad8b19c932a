import { i18n } from '@/core/i18n'
import { showSystemAlert } from '@/platform/systemAlert'
import { controlLabel } from '@/ui/controlLabels'
import type * as phone from './shareSheet'

/** Many desktop browsers have no share sheet: there the text goes to the clipboard. */
export const openShareSheet: typeof phone.openShareSheet = ({ title, message, url }) => {
  if (typeof navigator.share === 'function') {
    navigator.share({ title, text: message, url }).catch(() => undefined)
    return
  }
  navigator.clipboard
    .writeText([message, url].filter(Boolean).join('\n'))
    .then(() =>
      showSystemAlert({ message: controlLabel('copied'), buttons: [{ text: i18n.t('txt_ok') }] }),
    )
    .catch(() => undefined)
}
