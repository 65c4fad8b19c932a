import type { Feature } from '@/core/feature'
import { lazyScreen } from '@/ui/lazyScreen'
import { advertorialReducer } from './articles/advertorialReducer'
import { advertorialWorkers } from './articles/advertorialWorkers'
import { homeFeedReducers } from './feed/homeFeedReducers'
import { homeFeedWorkers } from './feed/homeFeedWorkers'
import { mallInfoReducer } from './mallInfo/mallInfoReducer'
import { mallInfoWorkers } from './mallInfo/mallInfoWorkers'
import { realTimeReducer } from './realTime/realTimeReducer'

export const home = {
  reducers: {
    ...homeFeedReducers,
    advertorial: advertorialReducer,
    mallInfo: mallInfoReducer,
    realTime: realTimeReducer,
  },
  workers: {
    ...homeFeedWorkers,
    advertorial: advertorialWorkers,
    mallInfo: mallInfoWorkers,
    realTime: [],
  },
  routes: {
    AdvertorialWebView: {
      screen: lazyScreen(
        () => import('./articles/AdvertorialWebViewScreen'),
        'AdvertorialWebViewScreen',
        { beginsAnewWith: params => params?.isDeeplink },
      ),
    },
    Home: {
      screen: lazyScreen(() => import('./screen/HomeScreen'), 'HomeScreen'),
      stacks: ['HomeStack'],
      tabBarIn: ['HomeStack'],
    },
  },
} satisfies Feature
