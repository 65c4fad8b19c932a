import { DevSettings } from 'react-native'

/**
 * Adds a page for developers: on phones to the menu of the development build, in a browser at its own path.
 */
export function offerDeveloperPage(_path: string, title: string, open: () => void) {
  if (__DEV__) DevSettings.addMenuItem(title, open)
}

/** Lets the page use the whole window of a browser, until the returned function is called. */
export function widenPage(): () => void {
  return () => undefined
}
