import type { Feature } from '@/core/feature'
import { aboutUsReducer } from './aboutUs/aboutUsReducer'
import { aboutUsWorkers } from './aboutUs/aboutUsWorkers'
import { commonReducer } from './commonReducer'
import { settingsReducer } from './settingsReducer'
import { settingsWorkers } from './settingsWorkers'
import { zarvoJsonReducer } from './switches/zarvoJsonReducer'
import { zarvoJsonWorkers } from './switches/zarvoJsonWorkers'

export const settings = {
  reducers: {
    aboutUs: aboutUsReducer,
    common: commonReducer,
    settings: settingsReducer,
    zarvoPointsConversion: zarvoJsonReducer,
  },
  workers: {
    aboutUs: aboutUsWorkers,
    settings: settingsWorkers,
    zarvoPointsConversion: zarvoJsonWorkers,
  },
} satisfies Feature
