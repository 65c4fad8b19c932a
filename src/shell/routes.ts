import type { ComponentType } from 'react'
import type { Route } from '@/core/feature'
import type { RouteName } from '@/core/navigation'
import { allTabs, type StackName, type TabName, tabs } from '@/core/stacks'
import { preloadFaces } from '@/ui/fonts'
import { routes } from './features'
import { afterSplashVideoLoad } from './splashVideoLoad'

type RouteEntry = Omit<Route, 'screen'> & { name: RouteName; screen: ComponentType<object> }

const routeList = Object.entries(routes).map(([name, route]) => ({ name, ...route }) as RouteEntry)

export function routesOf(stack: StackName): RouteEntry[] {
  return routeList.filter(({ stacks = allTabs }) => stacks.includes(stack))
}

/** Loads the screens that may come first, while the app still checks whether it may start. */
export function preloadFirstScreens() {
  routes.VideoSplashScreen.screen.preload()
  routes.MallSelectionScreen.screen.preload()
}

/** Loaded together, as on a slow connection each would otherwise wait behind the home page's pictures. */
const loadHomeParts = () => [
  import('@/features/home/screen/sections/LowerSections'),
  import('@/features/home/feed/homeFeed'),
  import('@/features/home/screen/requests/featureRewards'),
  import('@/features/home/articles/advertorialService'),
  import('@/features/dining/requests/recordRequests'),
  import('@/features/parking/member/loadCars'),
]

/** In milliseconds. The pictures of the home page are loaded before the other tabs. */
const TABS_DELAY = 2000

/** The first screens of the tabs, those that members and guests are led to from there, and what opens links. */
function preloadTabs() {
  import('./deeplink/hostTable').catch(() => undefined)
  const { PointCashRewardRouter, PointCashReward, More, Login } = routes
  for (const { screen } of [PointCashRewardRouter, PointCashReward, More, Login]) screen.preload()
}

/** Loads the screens that follow the splash video or the choice of a mall. */
export function preloadHome() {
  afterSplashVideoLoad(() => {
    preloadFaces()
    routes.Home.screen.preload()
    // What fails here is loaded again when it is needed. A reward is what most shoppers open first.
    const parts = Promise.allSettled(loadHomeParts())
    void parts.then(() => {
      routes.PointCashRewardDetail.screen.preload()
      setTimeout(preloadTabs, TABS_DELAY)
    })
  })
}

export function hasTabBar({ tabBarIn }: RouteEntry, stack: StackName): boolean {
  return tabBarIn?.some(name => name === stack) === true
}

export function isTabBarShown(tab: TabName, routeName: string): boolean {
  const stack = tabs.find(({ name }) => name === tab)?.stack
  const route = routeList.find(({ name }) => name === routeName)
  return stack !== undefined && route !== undefined && hasTabBar(route, stack)
}
