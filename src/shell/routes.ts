import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { buildSettings } from '@/core/buildSettings'
import type { RouteName } from '@/core/navigation'
import { type LazyScreen, lazyScreen } from './lazyScreen'

/** The stack of each tab, in the tab bar's order, and the route where it begins. */
export const tabs = [
  { name: 'Home', stack: 'HomeStack', firstRoute: 'Home' },
  { name: 'Rewards', stack: 'RewardsStack', firstRoute: 'PointCashRewardRouter' },
  { name: 'Member', stack: 'MemberStack', firstRoute: 'More' },
  { name: 'UploadReceipt', stack: 'UploadReceiptStack', firstRoute: 'Receipt' },
] as const

/** The stacks that open over the tabs, each under its own name in the root stack. */
export const modalStacks = [
  { name: 'WelcomeNavigator', stack: 'WelcomeStack' },
  { name: 'ModalFullDialogStackNavigator', stack: 'ModalFullDialogStack' },
  { name: 'ModalSimpleSortFilterStackNavigator', stack: 'ModalSimpleSortFilterStack' },
  { name: 'SortingAndFilterStackNavigator', stack: 'SortingAndFilterStack' },
  {
    name: 'MyGiftWalletSortingAndFilterStackNavigator',
    stack: 'MyGiftWalletSortingAndFilterStack',
  },
  { name: 'ModalReceiptFilterStackNavigator', stack: 'ModalReceiptFilterStack' },
  {
    name: 'ModalEnrollingConfirmationStackNavigator',
    stack: 'ModalEnrollingConfirmationStack',
  },
] as const

export type TabName = (typeof tabs)[number]['name']
type TabStack = (typeof tabs)[number]['stack']
export type StackName = TabStack | (typeof modalStacks)[number]['stack'] | 'RootNavigator'

export type Route = {
  screen: LazyScreen
  /** The stacks that hold the route; it opens in the one where the shopper is, if it can. */
  stacks: readonly StackName[]
  /** The stacks in which the tab bar stays while the route is on top. */
  tabBarIn?: readonly TabStack[]
  options?: NativeStackNavigationOptions
}

const allTabs = tabs.map(({ stack }) => stack)

const mallSelection = lazyScreen(
  async () => (await import('@/features/malls/selection/MallSelectionScreen')).MallSelectionScreen,
)
const favoriteMalls = lazyScreen(
  async () => (await import('@/features/malls/selection/FavoriteMallsScreen')).FavoriteMallsScreen,
)
const tabStart = lazyScreen(async () => (await import('./TabStartScreen')).TabStartScreen)

/** The interface kit's page is for those who build the app. */
export const isKitOffered = buildSettings.ENV === 'dev'
const kit = lazyScreen(async () => (await import('@/ui/kitPage/KitPage')).KitPage)

/**
 * Every screen of the app by its route's name. A feature adds a screen here, and nowhere else: the
 * navigators, the place where a route opens and the tab bar all follow this table.
 */
export const routes: { [Name in RouteName]?: Route } = {
  Home: { screen: tabStart, stacks: ['HomeStack'], tabBarIn: ['HomeStack'] },
  // The router page of the rewards will lead on at once, without the tab bar; this one stays.
  PointCashRewardRouter: { screen: tabStart, stacks: ['RewardsStack'], tabBarIn: ['RewardsStack'] },
  More: {
    screen: lazyScreen(
      async () => (await import('@/features/member/MemberStartScreen')).MemberStartScreen,
    ),
    stacks: ['MemberStack'],
    tabBarIn: ['MemberStack'],
  },
  Receipt: { screen: tabStart, stacks: allTabs },
  Login: {
    screen: lazyScreen(
      async () => (await import('@/features/account/login/LoginScreen')).LoginScreen,
    ),
    stacks: allTabs,
  },
  LoginConfirm: {
    screen: lazyScreen(
      async () => (await import('@/features/account/login/LoginConfirmScreen')).LoginConfirmScreen,
    ),
    stacks: allTabs,
  },
  BiometricLogin: {
    screen: lazyScreen(
      async () =>
        (await import('@/features/account/biometrics/BiometricLoginScreen')).BiometricLoginScreen,
    ),
    stacks: allTabs,
  },
  Browser: {
    screen: lazyScreen(async () => (await import('@/ui/browser/BrowserScreen')).BrowserScreen),
    stacks: allTabs,
  },
  LoginBrowser: {
    screen: lazyScreen(
      async () => (await import('@/ui/browser/LoginBrowserScreen')).LoginBrowserScreen,
    ),
    stacks: allTabs,
  },
  Maintenance: {
    screen: lazyScreen(async () => (await import('./MaintenanceScreen')).MaintenanceScreen),
    stacks: [...allTabs, 'RootNavigator'],
  },
  SimpleSortFilter: {
    screen: lazyScreen(
      async () =>
        (await import('@/ui/sortAndFilter/SimpleSortFilterScreen')).SimpleSortFilterScreen,
    ),
    stacks: ['ModalSimpleSortFilterStack'],
  },
  MallSelectionScreen: { screen: mallSelection, stacks: ['RootNavigator'] },
  Welcome: { screen: favoriteMalls, stacks: ['WelcomeStack'] },
  VideoSplashScreen: {
    screen: lazyScreen(async () => (await import('./VideoSplashScreen')).VideoSplashScreen),
    stacks: ['RootNavigator'],
    options: { animation: 'none' },
  },
  ...(isKitOffered && { Kit: { screen: kit, stacks: ['RootNavigator'] } }),
}

type RouteEntry = Route & { name: RouteName }

const routeList = Object.entries(routes).map(([name, route]) => ({ name, ...route }) as RouteEntry)

export function routesOf(stack: StackName): RouteEntry[] {
  return routeList.filter(({ stacks }) => stacks.includes(stack))
}

/** Loads what a shopper may see first, while the app still asks whether it may start. */
export function preloadFirstScreens() {
  routes.VideoSplashScreen?.screen.preload()
  routes.MallSelectionScreen?.screen.preload()
  routes.Home?.screen.preload()
}

export function isTabBarShown(tab: TabName, routeName: string): boolean {
  const stack = tabs.find(({ name }) => name === tab)?.stack
  const route = routeList.find(({ name }) => name === routeName)
  return stack !== undefined && route?.tabBarIn?.includes(stack) === true
}
