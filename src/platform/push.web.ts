import { deviceEvents, getDeviceToken } from './deviceEvents.web'
import { showBanner } from './notificationBanner.web'
import type { Push } from './push'
import { standInAddress } from './standIn'

const toText = (value: unknown) => (typeof value === 'string' ? value : '')

/** For browsers the stand-in is the push platform. Without it, no messages arrive. */
export const push: Push = {
  getPermission: () => Promise.resolve(standInAddress !== null),
  requestPermission: () => Promise.resolve(standInAddress !== null),
  getToken: () => Promise.resolve(standInAddress === null ? null : getDeviceToken()),
  // The token of a browser never changes.
  onToken: () => () => {},
  onMessage: listener => deviceEvents.push.subscribe(listener),
  onTapped: listener => deviceEvents.tap.subscribe(listener),
  // `onTapped` also delivers a tap from before the app was ready.
  getLaunchMessage: () => Promise.resolve(null),
  showNotification(message) {
    const { title, body } = message.data
    showBanner(toText(title), toText(body), () => deviceEvents.tap.send(message))
    return Promise.resolve()
  },
  clearBadge: () => Promise.resolve(),
  // A closed page receives nothing.
  registerBackgroundTask: () => {},
}
