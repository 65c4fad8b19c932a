import { alertDialog } from '@/core/alertDialog'
import { i18n } from '@/core/language/i18n'
import { unkeptData } from '@/platform/unkeptData'

/** Tells the user, once in a run, that the phone can't store data. */
export function tellOfUnkeptData() {
  let isTold = false
  unkeptData.subscribe(() => {
    if (!isTold) alertDialog(i18n.t('txt_nothing_is_kept'), i18n.t('txt_nothing_is_kept_desc'))
    isTold = true
  })
}
