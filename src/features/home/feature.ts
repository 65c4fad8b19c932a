import type { Feature } from '@/core/feature'
import { commonReducer } from './commonReducer'
import { mallInfoReducer } from './mallInfoReducer'
import { settingsReducer } from './settingsReducer'
import { enumValuesWorkers, settingsWorkers } from './settingsWorkers'
import { zarvoJsonReducer } from './zarvoJsonReducer'
import { zarvoJsonWorkers } from './zarvoJsonWorkers'

export const home = {
  reducers: {
    common: commonReducer,
    mallInfo: mallInfoReducer,
    settings: settingsReducer,
    zarvoPointsConversion: zarvoJsonReducer,
  },
  workers: {
    common: [],
    mallInfo: enumValuesWorkers,
    settings: settingsWorkers,
    zarvoPointsConversion: zarvoJsonWorkers,
  },
} satisfies Feature
