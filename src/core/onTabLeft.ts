import type { NavigationProp, ParamListBase } from '@react-navigation/native'

type Navigation = Pick<NavigationProp<ParamListBase>, 'getParent'>

/**
 * Calls back when the shopper goes from a page to another tab, until the returned function is called. Pages
 * that open over all tabs, such as a filter, do not count, as they lead back to the page.
 */
export function onTabLeft(navigation: Navigation, leave: () => void) {
  const tab = navigation.getParent()
  return tab?.addListener('blur', () => {
    if (tab.getParent()?.isFocused() !== false) leave()
  })
}
