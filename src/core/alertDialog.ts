import { showSystemAlert } from '@/platform/systemAlert'
import { i18n } from './language/i18n'
import { afterSplash } from './splash'

export function alertDialog(title: string, message: string) {
  afterSplash(() =>
    showSystemAlert({ title, message, buttons: [{ text: i18n.t('txt_okay') }], cancelable: true }),
  )
}
