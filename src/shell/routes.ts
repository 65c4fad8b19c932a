import type { ComponentType } from 'react'
import type { Route } from '@/core/feature'
import type { RouteName } from '@/core/navigation'
import { type StackName, type TabName, tabs } from '@/core/stacks'
import { routes } from './features'

/** A route as the navigators take it, which give each screen its own parameters. */
type RouteEntry = Omit<Route, 'screen'> & { name: RouteName; screen: ComponentType<object> }

const routeList = Object.entries(routes).map(([name, route]) => ({ name, ...route }) as RouteEntry)

export function routesOf(stack: StackName): RouteEntry[] {
  return routeList.filter(({ stacks }) => stacks.includes(stack))
}

/** Readies what a shopper may see first, while the app still asks whether it may start. */
export function preloadFirstScreens() {
  routes.VideoSplashScreen.screen.preload()
  routes.MallSelectionScreen.screen.preload()
}

/** Loads what the shopper sees after the splash video or the choice of a mall. */
export function preloadHome() {
  routes.Home.screen.preload()
}

export function hasTabBar({ tabBarIn }: RouteEntry, stack: StackName): boolean {
  return tabBarIn?.some(name => name === stack) === true
}

export function isTabBarShown(tab: TabName, routeName: string): boolean {
  const stack = tabs.find(({ name }) => name === tab)?.stack
  const route = routeList.find(({ name }) => name === routeName)
  return stack !== undefined && route !== undefined && hasTabBar(route, stack)
}
