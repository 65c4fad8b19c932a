import type { Feature } from '@/core/feature'
import { emptiedAtLogout } from '@/core/session/memberSlice'
import { lazyScreen } from '@/ui/lazyScreen'
import { memberParkingReducer } from './member/memberParkingReducer'
import { memberParkingWorkers } from './member/memberParkingWorkers'
import { parkingVacanciesReducer } from './vacancies/parkingVacanciesReducer'
import { parkingVacanciesWorkers } from './vacancies/parkingVacanciesWorkers'

/** The tabs in which drivers look for the car parks. */
const parkingTabs = ['HomeStack', 'RewardsStack', 'MemberStack'] as const

export const parking = {
  reducers: {
    memberParking: emptiedAtLogout(memberParkingReducer),
    parkingVacancies: parkingVacanciesReducer,
  },
  workers: { memberParking: memberParkingWorkers, parkingVacancies: parkingVacanciesWorkers },
  routes: {
    Parking: {
      screen: lazyScreen(() => import('./screen/ParkingScreen'), 'ParkingScreen'),
      stacks: parkingTabs,
    },
  },
} satisfies Feature
