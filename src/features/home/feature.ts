import type { Feature } from '@/core/feature'
import { campaignBubbleReducer } from './campaignBubbleReducer'
import { campaignBubbleWorkers } from './campaignBubbleWorkers'
import { commonReducer } from './commonReducer'
import { mallInfoReducer } from './mallInfoReducer'
import { settingsReducer } from './settingsReducer'
import { enumValuesWorkers, settingsWorkers } from './settingsWorkers'
import { zarvoJsonReducer } from './zarvoJsonReducer'
import { zarvoJsonWorkers } from './zarvoJsonWorkers'

export const home = {
  reducers: {
    campaignBubble: campaignBubbleReducer,
    common: commonReducer,
    mallInfo: mallInfoReducer,
    settings: settingsReducer,
    zarvoPointsConversion: zarvoJsonReducer,
  },
  workers: {
    campaignBubble: campaignBubbleWorkers,
    common: [],
    mallInfo: enumValuesWorkers,
    settings: settingsWorkers,
    zarvoPointsConversion: zarvoJsonWorkers,
  },
} satisfies Feature
