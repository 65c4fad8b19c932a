import type { Feature } from '@/core/feature'
import { emptiedAtLogout } from '@/core/session/memberSlice'
import { allTabs } from '@/core/stacks'
import { lazyScreen } from '@/ui/lazyScreen'
import { inboxReducer } from './inboxReducer'
import { inboxWorkers } from './inboxWorkers'

export const inbox = {
  reducers: { inbox: emptiedAtLogout(inboxReducer) },
  workers: { inbox: inboxWorkers },
  routes: {
    Inbox: {
      screen: lazyScreen(() => import('./InboxScreen'), 'InboxScreen'),
      tabBarIn: allTabs,
    },
    GeneralNotificationDetail: {
      screen: lazyScreen(
        () => import('./GeneralNotificationDetailScreen'),
        'GeneralNotificationDetailScreen',
      ),
      tabBarIn: allTabs,
    },
    VipPushNotificationDetail: {
      screen: lazyScreen(
        () => import('./VipPushNotificationDetailScreen'),
        'VipPushNotificationDetailScreen',
      ),
      tabBarIn: allTabs,
    },
  },
} satisfies Feature
