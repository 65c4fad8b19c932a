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
  // Each view that follows the keyboard hears of it, and one animation moves them all.
  if (metrics === keyboard) return
  keyboard = metrics
  Keyboard.scheduleLayoutAnimation(event)
}

function follow(redraw: () => void) {
  followers++
  // An iPhone tells early enough to move along with the keyboard.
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
    // Nobody is left to hear how the keyboard goes.
    if (--followers === 0) keyboard = null
  }
}

/** How much the keyboard covers at the foot of the screen. Browsers make room for theirs by themselves. */
export function useKeyboardHeight(): number {
  const bottomInset = useBottomInset()
  const open = useSyncExternalStore(follow, () => keyboard)
  if (!open) return 0
  // Android leaves out the system's own bar, which its keyboard covers, too.
  if (Platform.OS === 'android') return open.height + bottomInset
  // With a real keyboard at hand, most of an iPhone's own stays below the screen.
  return Math.min(open.height, Dimensions.get('window').height - open.screenY)
}
