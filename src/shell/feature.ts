import type { Feature } from '@/core/feature'
import { buildSettings } from '@/core/settings/buildSettings'
import { allTabs } from '@/core/stacks'
import { lazyScreen } from '@/ui/lazyScreen'
import { splashReducer } from './splashReducer'

/** The page with the interface kit is only for developers. */
export const isKitOffered = buildSettings.ENV === 'dev'

/** Everything that belongs to no feature: the splash video, notices, web pages and the kit's own screens. */
export const shell = {
  reducers: { splash: splashReducer },
  workers: { splash: [] },
  routes: {
    VideoSplashScreen: {
      // The system's start picture stays until the video replaces it.
      screen: lazyScreen(() => import('./VideoSplashScreen'), 'VideoSplashScreen', {
        whileLoading: null,
      }),
      stacks: ['RootNavigator'],
      options: { animation: 'none', gestureEnabled: false },
    },
    Maintenance: {
      screen: lazyScreen(() => import('./MaintenanceScreen'), 'MaintenanceScreen'),
      stacks: [...allTabs, 'RootNavigator'],
    },

    Browser: {
      screen: lazyScreen(() => import('@/ui/browser/BrowserScreen'), 'BrowserScreen'),
    },
    LoginBrowser: {
      screen: lazyScreen(() => import('@/ui/browser/LoginBrowserScreen'), 'LoginBrowserScreen'),
    },
    CameraScanner: {
      screen: lazyScreen(() => import('@/ui/scanner/CameraScannerScreen'), 'CameraScannerScreen'),
    },
    SimpleSortFilter: {
      screen: lazyScreen(
        () => import('@/ui/sortAndFilter/SimpleSortFilterScreen'),
        'SimpleSortFilterScreen',
      ),
      stacks: ['ModalSimpleSortFilterStack'],
    },
    Kit: {
      screen: lazyScreen(() => import('@/ui/kitPage/KitPage'), 'KitPage'),
      stacks: isKitOffered ? ['RootNavigator'] : [],
    },
  },
} satisfies Feature
