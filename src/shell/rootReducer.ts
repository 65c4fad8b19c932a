import { combineReducers, type Reducer } from '@reduxjs/toolkit'
import type { AppState } from '@/core/state'
import { loginReducer } from '@/features/account/login/loginReducer'
import { verifyTokenReducer } from '@/features/account/login/verifyTokenReducer'
import { masterDataReducer } from '@/features/account/profile/masterDataReducer'
import { memberProfileReducer } from '@/features/account/profile/memberProfileReducer'
import { commonReducer } from '@/features/home/commonReducer'
import { mallInfoReducer } from '@/features/home/mallInfoReducer'
import { settingsReducer } from '@/features/home/settingsReducer'
import { zarvoJsonReducer } from '@/features/home/zarvoJsonReducer'
import { mallPickerReducer } from '@/features/malls/picker/mallPickerReducer'
import { allMallListReducer } from '@/features/malls/records/allMallListReducer'
import { mallSelectionReducer } from '@/features/malls/selection/mallSelectionReducer'
import { aboutUsReducer } from '@/features/member/aboutUsReducer'
import { inboxReducer } from '@/features/member/inboxReducer'
import { rewardsReducer } from '@/features/rewards/rewardsReducer'
import { splashReducer } from './splashReducer'

/** Every slice of the state by its name: a feature adds its own here, with a line each. */
const reducers: { [Slice in keyof AppState]: Reducer<AppState[Slice]> } = {
  splash: splashReducer,
  mallInfo: mallInfoReducer,
  settings: settingsReducer,
  rewards: rewardsReducer,
  inbox: inboxReducer,
  zarvoPointsConversion: zarvoJsonReducer,
  aboutUs: aboutUsReducer,
  common: commonReducer,
  mallSelection: mallSelectionReducer,
  allMallList: allMallListReducer,
  details: mallPickerReducer,
  loginInfo: loginReducer,
  memberProfile: memberProfileReducer,
  verifyToken: verifyTokenReducer,
  masterData: masterDataReducer,
}

export const rootReducer = combineReducers(reducers)
