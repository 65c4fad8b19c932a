import type { Feature } from '@/core/feature'
import { emptiedAtLogout } from '@/core/session/memberSlice'
import { lazyScreen } from '@/ui/lazyScreen'
import { pointBalanceReducer } from './points/pointBalanceReducer'
import { pointBalanceWorkers } from './points/pointBalanceWorkers'
import { referralReducer } from './referral/referralReducer'
import { referralWorkers } from './referral/referralWorkers'

export const member = {
  reducers: {
    pointBalance: emptiedAtLogout(pointBalanceReducer),
    referral: referralReducer,
  },
  workers: {
    pointBalance: pointBalanceWorkers,
    referral: referralWorkers,
  },
  routes: {
    More: {
      screen: lazyScreen(() => import('./zone/MemberZoneScreen'), 'MemberZoneScreen', {
        loadNext: () => import('./logout/ConfirmLogoutScreen'),
      }),
      stacks: ['MemberStack'],
      tabBarIn: ['MemberStack'],
    },
    ConfirmLogout: {
      // The page below stays visible while the code is loading.
      screen: lazyScreen(() => import('./logout/ConfirmLogoutScreen'), 'ConfirmLogoutScreen', {
        whileLoading: null,
      }),
      stacks: ['RootNavigator'],
    },
    MyQRCodeScreen: {
      screen: lazyScreen(() => import('./card/MyQRCodeScreen'), 'MyQRCodeScreen'),
    },
    VIPIntro: {
      screen: lazyScreen(() => import('./card/VIPIntroScreen'), 'VIPIntroScreen'),
      stacks: ['ModalFullDialogStack'],
    },
    PointsBalance: {
      screen: lazyScreen(() => import('./points/PointsBalanceScreen'), 'PointsBalanceScreen'),
    },
    AppSettings: {
      screen: lazyScreen(() => import('./settings/AppSettingsScreen'), 'AppSettingsScreen'),
    },
  },
} satisfies Feature
