import { LogBox } from 'react-native'

/** Silences the console's notes and warnings, and the development build's warnings on the screen. */
export function silenceConsole(): void {
  console.log = () => {}
  console.warn = () => {}
  LogBox.ignoreAllLogs()
}
