import { alertDialog } from '@/core/alertDialog'
import { i18n } from '@/core/language/i18n'
import { NavigationService, type RouteParams } from '@/core/navigation'
import { isAppLink } from '@/platform/appLink'
import { links } from '@/platform/links'
import type { Finding } from './linkHandler'

/** Opens an address in whichever app can, and tells the user if there is none. */
export async function openLink(url: string): Promise<void> {
  const isOpen = await tryOpen(url).catch(() => false)
  if (!isOpen) alertDialog(i18n.t('txt_error'), i18n.t('err_open_link'))
}

/** Follows a link of the app. Any other address is shown as a page with the given title. */
export function followLink(link: string, title: string) {
  if (isAppLink(link)) void openLink(link)
  else NavigationService.navigate('Browser', { title, webUrl: link })
}

type WebPage = RouteParams['Browser'] & { webUrl: string }

/** How to show a web page in the app, or to say that it can't be opened. */
export async function findWebPage(page: WebPage): Promise<Finding> {
  const canOpen = await links.canOpen(page.webUrl).catch(() => false)
  return () => {
    if (canOpen) NavigationService.navigate('Browser', page)
    else alertDialog(i18n.t('txt_error'), i18n.t('err_open_link'))
  }
}

export async function openWebPage(page: WebPage) {
  const open = await findWebPage(page)
  open()
}

async function tryOpen(url: string): Promise<boolean> {
  // For the app's own links, a phone may say no to a spelling that it would open.
  if (!isAppLink(url) && !(await links.canOpen(url))) return false
  await links.open(url)
  return true
}
