import { showSystemAlert } from '@/platform/systemAlert'
import { i18n } from './language/i18n'

export function alertDialog(title: string, message: string) {
  showSystemAlert({ title, message, buttons: [{ text: i18n.t('txt_okay') }], cancelable: true })
}
