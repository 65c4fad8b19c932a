import type { NavigationProp, ParamListBase } from '@react-navigation/native'

type Navigation = Pick<NavigationProp<ParamListBase>, 'getParent'>

/** Pages that open over all tabs, such as a filter, do not count, as they lead back to the page. */
export function onTabLeft(navigation: Navigation, leave: () => void) {
  const tab = navigation.getParent()
  return tab?.addListener('blur', () => {
    if (tab.getParent()?.isFocused() !== false) leave()
  })
}
