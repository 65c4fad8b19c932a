import { CommonActions, type NavigationState, type PartialState } from '@react-navigation/native'
import { modalStacks, routesOf, type StackName, type TabName, tabs } from './routes'

type AnyState = NavigationState | PartialState<NavigationState>

const holds = (stack: StackName, name: string) => routesOf(stack).some(route => route.name === name)

/** The tab where the shopper is or, under a screen that covers the tabs, was. */
export function findActiveTab(state: AnyState | undefined): TabName | undefined {
  const rootStack = state?.routes.find(({ name }) => name === 'RootStack')?.state
  const tabState = rootStack?.routes.find(({ name }) => name === 'MainTabNavigator')?.state
  const active = tabState?.routes[tabState.index ?? 0]?.name
  return tabs.find(({ name }) => name === active)?.name
}

/**
 * Finds the way to a route that neither the current screen's navigators hold: the tabs come first,
 * beginning with the active one, then the stacks that open over them. Nothing holds the routes of
 * features that are not there.
 */
export function findLanding(name: string, params: object | undefined, state: AnyState | undefined) {
  const activeTab = findActiveTab(state)
  const byNearness = [...tabs].sort(
    (one, other) => Number(other.name === activeTab) - Number(one.name === activeTab),
  )
  const tab = byNearness.find(({ stack }) => holds(stack, name))
  // `initial: false` keeps the tab's first screen underneath, where "back" leads.
  if (tab) return openTab(tab.name, { screen: name, params, initial: false })
  if (tabs.some(one => one.name === name)) return openTab(name)

  const modal = modalStacks.find(({ stack }) => holds(stack, name))
  if (modal) return openRootStack(modal.name, { screen: name, params })
  if (holds('RootNavigator', name)) return CommonActions.navigate(name, params)
  return undefined
}

const openTab = (tab: string, inside?: object) =>
  openRootStack('MainTabNavigator', { screen: tab, params: inside })

const openRootStack = (screen: string, params: object) =>
  CommonActions.navigate('RootStack', { screen, params, pop: screen === 'MainTabNavigator' })
