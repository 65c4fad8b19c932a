import { appRuntime } from '@/platform/appRuntime'
import { App } from '@/shell/App'
import { setBackgroundNotification } from '@/shell/pushHandling'
import { registerRootComponent } from 'expo'

appRuntime.silenceConsole()
// The system may start this code for a push message alone, without a screen.
setBackgroundNotification()
registerRootComponent(App)
