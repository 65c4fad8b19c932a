import type { Feature } from '@/core/feature'
import { advertorialReducer } from './articles/advertorialReducer'
import { advertorialWorkers } from './articles/advertorialWorkers'
import { commonReducer } from './commonReducer'
import { homeFeedReducers } from './homeFeedReducers'
import { homeFeedWorkers } from './homeFeedWorkers'
import { mallInfoReducer } from './mallInfoReducer'
import { mallInfoWorkers } from './mallInfoWorkers'
import { settingsReducer } from './settingsReducer'
import { settingsWorkers } from './settingsWorkers'
import { zarvoJsonReducer } from './zarvoJsonReducer'
import { zarvoJsonWorkers } from './zarvoJsonWorkers'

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
} satisfies Feature
