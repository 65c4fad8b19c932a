import '@/platform/fontFaces'
// The store has to be first, because all other modules may use it.
import '@/shell/store'
import { registerRootComponent } from 'expo'
import { Platform } from 'react-native'
import { silenceConsole } from '@/platform/silenceConsole'
import { splashScreen } from '@/platform/splashScreen'
import { App } from '@/shell/App'
import { setBackgroundNotification } from '@/shell/pushHandling'
import { startUp } from '@/shell/startUp'

silenceConsole()
// The first screen hides the start picture when it has something to show.
splashScreen.keep()
// The system may run this code only for a push message, without a screen.
setBackgroundNotification()
// A phone may run this code without a screen, but a browser never does, so there the start need not wait for
// the first rendering.
if (Platform.OS === 'web') void startUp.start()
registerRootComponent(App)
