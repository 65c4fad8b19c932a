import type { Feature } from '@/core/feature'
import { emptiedAtLogout } from '@/core/session/memberSlice'
import { memberParkingReducer } from './member/memberParkingReducer'
import { memberParkingWorkers } from './member/memberParkingWorkers'
import { parkingVacanciesReducer } from './vacancies/parkingVacanciesReducer'
import { parkingVacanciesWorkers } from './vacancies/parkingVacanciesWorkers'

export const parking = {
  reducers: {
    memberParking: emptiedAtLogout(memberParkingReducer),
    parkingVacancies: parkingVacanciesReducer,
  },
  workers: { memberParking: memberParkingWorkers, parkingVacancies: parkingVacanciesWorkers },
} satisfies Feature
