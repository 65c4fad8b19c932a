import { combineReducers, type Reducer } from '@reduxjs/toolkit'
import type { AppState } from '@/core/state'
import { loginReducer } from '@/features/account/loginReducer'
import { masterDataReducer } from '@/features/account/masterDataReducer'
import { memberProfileReducer } from '@/features/account/memberProfileReducer'
import { verifyTokenReducer } from '@/features/account/verifyTokenReducer'
import { commonReducer } from '@/features/home/commonReducer'
import { mallInfoReducer } from '@/features/home/mallInfoReducer'
import { settingsReducer } from '@/features/home/settingsReducer'
import { zarvoJsonReducer } from '@/features/home/zarvoJsonReducer'
import { allMallListReducer } from '@/features/malls/allMallListReducer'
import { mallPickerReducer } from '@/features/malls/mallPickerReducer'
import { mallSelectionReducer } from '@/features/malls/mallSelectionReducer'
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
