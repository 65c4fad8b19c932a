import { isAppLink } from './appLink'
import { deviceEvents } from './deviceEvents.web'
import type { Links } from './links'

// Other schemes in banners, messages and pages, such as "javascript:", would run inside the app's own page.
const isForBrowser = (url: string) => /^(https?|tel|mailto|sms):/i.test(url)

/** Browsers allow a new window only shortly after a tap. Later, the address replaces the app instead. */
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
      // A phone's system also delivers the link only after the call has ended.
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
  // In a browser, all links arrive through `subscribe`, even the one that has started the app.
  getInitialUrl: () => Promise.resolve(null),
  subscribe: listener => deviceEvents.link.subscribe(({ url }) => listener(url)),
}
