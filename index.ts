import '@/platform/lateCode'
import '@/platform/fontFaces'
// The store comes first of the app itself: everything else may ask for it.
import '@/shell/store'
import { registerRootComponent } from 'expo'
import { Platform } from 'react-native'
import { silenceConsole } from '@/platform/silenceConsole'
import { splashScreen } from '@/platform/splashScreen'
import { App } from '@/shell/App'
import { setBackgroundNotification } from '@/shell/pushHandling'
import { startUp } from '@/shell/startUp'

silenceConsole()
// The first screen hides the system's picture, once it has something to show in its place.
splashScreen.keep()
// The system may start this code for a push message alone, without a screen.
setBackgroundNotification()
// A phone may run this code without an interface, a browser never does: there the start need not wait
// for the first drawing.
if (Platform.OS === 'web') void startUp.start()
registerRootComponent(App)
