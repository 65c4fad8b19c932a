import { isAppLink } from './appLink'
import { deviceEvents } from './deviceEvents.web'
import type { Links } from './links'

// Addresses come from banners, messages and pages. Anything else, "javascript:" above all, would run
// inside the app's own page.
const isForBrowser = (url: string) => /^(https?|tel|mailto|sms):/i.test(url)

/**
 * Browsers open a window only soon after a tap. An answer that took longer takes the place of the app,
 * as the other app does on a phone.
 */
function openWindow(url: string) {
  const opened = window.open('', '_blank')
  if (!opened) return window.location.assign(url)
  opened.opener = null
  opened.location.replace(url)
}

export const links: Links = {
  canOpen: url => Promise.resolve(isForBrowser(url) || isAppLink(url)),
  open(url) {
    if (isAppLink(url)) {
      // The system of a phone never delivers a link before the call is over.
      setTimeout(() => deviceEvents.link.send({ url }))
    } else if (/^https?:/i.test(url)) {
      openWindow(url)
    } else if (isForBrowser(url)) {
      window.location.assign(url)
    } else {
      return Promise.reject(new Error(`Nothing opens ${url.split(':')[0]} links in a browser`))
    }
    return Promise.resolve()
  },
  // Pages can't open a browser's settings.
  openAppSettings: () => Promise.resolve(false),
  // Links reach the app in a browser through `subscribe`, also those that were waiting for its start.
  getInitialUrl: () => Promise.resolve(null),
  subscribe: listener => deviceEvents.link.subscribe(({ url }) => listener(url)),
}
