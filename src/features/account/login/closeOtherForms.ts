import { CommonActions, type NavigationState } from '@react-navigation/native'
import type { ScreenProps } from '@/core/navigation'
import { tabs } from '@/core/stacks'

const forms = ['Login', 'BiometricLogin', 'LoginConfirm']

type Page = ScreenProps<'Login'> | ScreenProps<'SSOLogin'>

/** Closes the login forms in other tabs, as closing one later would log the member out again. */
export function closeOtherForms({ navigation, route }: Page) {
  const parent = navigation.getParent()
  for (const tab of parent?.getState().routes ?? []) {
    const stack = tab.state as NavigationState | undefined
    if (!stack) continue
    const place = stack.routes.findIndex(({ key }) => key === route.key)
    const others = place < 0 ? stack.routes : stack.routes.slice(0, place)
    const left = others.filter(({ name }) => forms.includes(name))
    if (left.length === 0) continue

    const kept: { name: string }[] = stack.routes.filter(one => !left.includes(one))
    // A form may have replaced the first page of the tab.
    const first = tabs.find(({ name }) => name === tab.name)?.firstRoute
    if (kept.length === 0 && first) kept.push({ name: first })
    const state = { ...stack, routes: kept, index: kept.length - 1 } as NavigationState
    parent?.dispatch({ ...CommonActions.reset(state), target: stack.key })
  }
}
