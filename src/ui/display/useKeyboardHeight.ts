import { useSyncExternalStore } from 'react'
import {
  Dimensions,
  Keyboard,
  type KeyboardEvent,
  type KeyboardMetrics,
  Platform,
} from 'react-native'
import { useBottomInset } from './insets'

let keyboard: KeyboardMetrics | null = null
let followers = 0

function move(event: KeyboardEvent, metrics: KeyboardMetrics | null) {
  // Every view that follows the keyboard gets this event, but one animation moves them all.
  if (metrics === keyboard) return
  keyboard = metrics
  Keyboard.scheduleLayoutAnimation(event)
}

function follow(redraw: () => void) {
  followers++
  // An iPhone reports the keyboard early enough to move together with it.
  const moment = Platform.OS === 'ios' ? 'Will' : 'Did'
  const subscriptions = [
    Keyboard.addListener(`keyboard${moment}Show`, event => {
      move(event, event.endCoordinates)
      redraw()
    }),
    Keyboard.addListener(`keyboard${moment}Hide`, event => {
      move(event, null)
      redraw()
    }),
  ]
  return () => {
    subscriptions.forEach(subscription => subscription.remove())
    // No view is left that would notice when the keyboard closes.
    if (--followers === 0) keyboard = null
  }
}

/** How much of the screen the keyboard covers. Browsers make room for it by themselves. */
export function useKeyboardHeight(): number {
  const bottomInset = useBottomInset()
  const open = useSyncExternalStore(follow, () => keyboard)
  if (!open) return 0
  // Android does not count the system's own bar, which the keyboard covers as well.
  if (Platform.OS === 'android') return open.height + bottomInset
  // With a hardware keyboard, most of an iPhone's own keyboard stays below the screen.
  return Math.min(open.height, Dimensions.get('window').height - open.screenY)
}
