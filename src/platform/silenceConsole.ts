import { LogBox } from 'react-native'

/** Turns off the console's logs and warnings, and the warnings on the screen of development builds. */
export function silenceConsole(): void {
  console.log = () => {}
  console.warn = () => {}
  LogBox.ignoreAllLogs()
}
