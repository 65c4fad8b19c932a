import type { Feature } from '@/core/feature'
import { lazyScreen } from '@/ui/lazyScreen'
import { advertorialReducer } from './articles/advertorialReducer'
import { advertorialWorkers } from './articles/advertorialWorkers'
import { commonReducer } from './commonReducer'
import { homeFeedReducers } from './feed/homeFeedReducers'
import { homeFeedWorkers } from './feed/homeFeedWorkers'
import { mallInfoReducer } from './mallInfo/mallInfoReducer'
import { mallInfoWorkers } from './mallInfo/mallInfoWorkers'
import { settingsReducer } from './settings/settingsReducer'
import { settingsWorkers } from './settings/settingsWorkers'
import { zarvoJsonReducer } from './switches/zarvoJsonReducer'
import { zarvoJsonWorkers } from './switches/zarvoJsonWorkers'

export const home = {
  reducers: {
    ...homeFeedReducers,
    advertorial: advertorialReducer,
    common: commonReducer,
    mallInfo: mallInfoReducer,
    settings: settingsReducer,
    zarvoPointsConversion: zarvoJsonReducer,
  },
  workers: {
    ...homeFeedWorkers,
    advertorial: advertorialWorkers,
    mallInfo: mallInfoWorkers,
    settings: settingsWorkers,
    zarvoPointsConversion: zarvoJsonWorkers,
  },
  routes: {
    AdvertorialWebView: {
      screen: lazyScreen(
        () => import('./articles/AdvertorialWebViewScreen'),
        'AdvertorialWebViewScreen',
        { beginsAnewWith: params => params?.isDeeplink },
      ),
      stacks: ['HomeStack'],
    },
    Home: {
      screen: lazyScreen(() => import('./screen/HomeScreen'), 'HomeScreen'),
      stacks: ['HomeStack'],
      tabBarIn: ['HomeStack'],
    },
  },
} satisfies Feature
