import { silenceConsole } from '@/platform/silenceConsole'
import { splashScreen } from '@/platform/splashScreen'
import { App } from '@/shell/App'
import { setBackgroundNotification } from '@/shell/pushHandling'
import { registerRootComponent } from 'expo'

silenceConsole()
// The first screen hides the system's picture, once it has something to show in its place.
splashScreen.keep()
// The system may start this code for a push message alone, without a screen.
setBackgroundNotification()
registerRootComponent(App)
