import { CommonActions, type NavigationState, type PartialState } from '@react-navigation/native'
import { modalStacks, type StackName, tabs } from '@/core/stacks'
import { routesOf } from './routes'

type AnyState = NavigationState | PartialState<NavigationState>

/** What an action to navigate carries. */
export type Destination = { name: string; params?: object; merge?: boolean }

const holds = (stack: StackName, name: string) => routesOf(stack).some(route => route.name === name)

/** The tab where the shopper is or, under a screen that covers the tabs, was. */
function findActiveTab(state: AnyState | undefined) {
  const rootStack = state?.routes.find(({ name }) => name === 'RootStack')?.state
  const tabState = rootStack?.routes.find(({ name }) => name === 'MainTabNavigator')?.state
  const active = tabState?.routes[tabState.index ?? 0]?.name
  return tabs.find(({ name }) => name === active)
}

/**
 * Finds the way to a route that the navigators round the current screen do not hold: the active tab
 * comes first, then a tab of that name, the other tabs, and the stacks that open over them.
 */
export function findLanding({ name, params, merge }: Destination, state: AnyState | undefined) {
  const activeTab = findActiveTab(state)
  const isActiveHolder = activeTab && holds(activeTab.stack, name)
  if (!isActiveHolder && tabs.some(tab => tab.name === name)) return openTab(name)

  const tab = isActiveHolder ? activeTab : tabs.find(({ stack }) => holds(stack, name))
  // `initial: false` keeps the tab's first screen underneath, where "back" leads.
  if (tab) return openTab(tab.name, { screen: name, params, merge, initial: false })

  const modal = modalStacks.find(({ stack }) => holds(stack, name))
  if (modal) return openInRootStack(modal.name, { screen: name, params, merge })
  return holds('RootNavigator', name) ? CommonActions.navigate(name, params, { merge }) : undefined
}

const openTab = (tab: string, inside?: object) =>
  openInRootStack('MainTabNavigator', { screen: tab, params: inside })

const openInRootStack = (screen: string, params: object) =>
  CommonActions.navigate('RootStack', { screen, params })
