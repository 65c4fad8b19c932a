import { i18n } from '@/core/language/i18n'
import { showSystemAlert } from '@/platform/systemAlert'
import { controlLabel } from '@/ui/controlLabels'
import type * as phone from './shareSheet'

async function copy(text: string) {
  await navigator.clipboard.writeText(text)
  showSystemAlert({ message: controlLabel('copied'), buttons: [{ text: i18n.t('txt_ok') }] })
}

/** Many desktop browsers have no share sheet: there the text goes to the clipboard. */
export const openShareSheet: typeof phone.openShareSheet = ({ title, message, url }) => {
  if (typeof navigator.share === 'function') {
    navigator.share({ title, text: message, url }).catch(() => undefined)
    return
  }
  copy([message, url].filter(Boolean).join('\n')).catch(() => undefined)
}
