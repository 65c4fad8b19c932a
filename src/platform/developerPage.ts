import { DevSettings } from 'react-native'

/** Offers a page for developers: here in the development build's menu, in a browser at its own path. */
export function offerDeveloperPage(_path: string, title: string, open: () => void) {
  if (__DEV__) DevSettings.addMenuItem(title, open)
}

/** Gives the shown page a browser's whole window, until the returned function is called. */
export function widenPage(): () => void {
  return () => undefined
}
