import { AppState } from 'react-native'
import { createNotifier } from '@/core/notifier'

/** Tells that what has failed to load may load now, as a request was answered after one that was not. */
export const lineReturns = createNotifier()

// Behind a Wi-Fi's sign-in page nothing loads, and members leave the app to sign in.
AppState.addEventListener('change', state => {
  if (state === 'active') lineReturns.notify()
})
