import type { Feature } from '@/core/feature'
import { emptiedAtLogout } from '@/core/session/memberSlice'
import { lazyScreen } from '@/ui/lazyScreen'
import { memberParkingReducer } from './member/memberParkingReducer'
import { memberParkingWorkers } from './member/memberParkingWorkers'
import { carInfoInputWorkers } from './registration/carInfoInputWorkers'
import {
  carInputDataReducer,
  contactlessRegistrationReducer,
} from './registration/contactlessRegistrationReducer'
import { parkingVacanciesReducer } from './vacancies/parkingVacanciesReducer'
import { parkingVacanciesWorkers } from './vacancies/parkingVacanciesWorkers'

/** The tabs in which drivers look for the car parks. */
const parkingTabs = ['HomeStack', 'RewardsStack', 'MemberStack'] as const

export const parking = {
  reducers: {
    memberParking: emptiedAtLogout(memberParkingReducer),
    parkingVacancies: parkingVacanciesReducer,
    contactlessRegistration: emptiedAtLogout(contactlessRegistrationReducer),
    carInputData: carInputDataReducer,
  },
  workers: {
    memberParking: memberParkingWorkers,
    parkingVacancies: parkingVacanciesWorkers,
    contactlessRegistration: carInfoInputWorkers,
    carInputData: [],
  },
  routes: {
    Parking: {
      screen: lazyScreen(() => import('./screen/ParkingScreen'), 'ParkingScreen'),
      stacks: parkingTabs,
    },
    CarInfoInput: {
      screen: lazyScreen(() => import('./registration/CarInfoInputScreen'), 'CarInfoInputScreen'),
      stacks: parkingTabs,
    },
  },
} satisfies Feature
