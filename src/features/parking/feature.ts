import type { Feature } from '@/core/feature'
import { emptiedAtLogout } from '@/core/session/memberSlice'
import { memberParkingReducer } from './member/memberParkingReducer'
import { parkingVacanciesReducer } from './vacancies/parkingVacanciesReducer'

export const parking = {
  reducers: {
    memberParking: emptiedAtLogout(memberParkingReducer),
    parkingVacancies: parkingVacanciesReducer,
  },
  workers: { memberParking: [], parkingVacancies: [] },
} satisfies Feature
