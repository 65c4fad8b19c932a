import { alertDialog } from '@/core/alertDialog'
import { i18n } from '@/core/language/i18n'
import type { Translation } from '@/core/language/translations/translation'
import { unkeptData } from '@/platform/unkeptData'

const title: Translation = {
  en: 'Nothing can be saved now',
  tc: '暫時無法儲存資料',
  sc: '暂时无法保存数据',
}

const message: Translation = {
  en: 'Your favourites and messages may be missing, and what you change now is lost when you close the app. Please free some space or, in a browser, allow this site to keep data.',
  tc: '您的最愛商場及訊息可能未能顯示，現在所作的更改亦會在關閉應用程式後消失。請騰出儲存空間；如使用瀏覽器，請允許此網站儲存資料。',
  sc: '您的最爱商场和消息可能无法显示，现在所做的更改也会在关闭应用后丢失。请清理存储空间；如使用浏览器，请允许此网站保存数据。',
}

/** Tells the shopper, once in a run, when the app works from memory alone. */
export function tellOfUnkeptData() {
  let isTold = false
  unkeptData.subscribe(() => {
    if (!isTold) alertDialog(title[i18n.locale], message[i18n.locale])
    isTold = true
  })
}
