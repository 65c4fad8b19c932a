import { DevSettings } from 'react-native'

/** On phones the page is in the menu of the development build, in a browser at its own path. */
export function offerDeveloperPage(_path: string, title: string, open: () => void) {
  if (__DEV__) DevSettings.addMenuItem(title, open)
}

/** Lets the page use the whole window of a browser, until the returned function is called. */
export function widenPage(): () => void {
  return () => undefined
}
