import type { ImageSourcePropType as Picture } from 'react-native'
import type { TextKey } from '@/core/language/i18n'

export const facilityTabs = {
  TOILET_BUTTON: 0,
  NURSERY_ROOM_BUTTON: 1,
  INFORMATION_CENTER_BUTTON: 2,
} as const

export type FacilityTab = (typeof facilityTabs)[keyof typeof facilityTabs]

/** The types in the washroom service's data. */
export const facilityTypes = {
  FEMALE: 'female',
  ACCESSIBLE: 'accessible',
  MALE: 'male',
  FAMILY: 'family',
  BABY: 'babycare',
  DIAPER: 'diaper',
  CCC: 'concierge',
} as const

const { TOILET_BUTTON, NURSERY_ROOM_BUTTON } = facilityTabs
const { FEMALE, ACCESSIBLE, MALE, FAMILY, BABY, DIAPER } = facilityTypes

// The minutes that each person in front of a counter takes.
const theVantorPplWaitTime = 5
const parkingPplWaitTime = 2
const generalPplWaitTime = 2

export type FacilityKind = { name: TextKey; picture: Picture }
type RoomKind = FacilityKind & { type: string; tab: FacilityTab }
export type CounterKind = FacilityKind & {
  /** A part of the name of the counter's device. */
  phrase: string
  minutesPerPerson: number
}

export const roomKinds: RoomKind[] = [
  {
    type: FEMALE,
    tab: TOILET_BUTTON,
    name: 'txt_female_toilet',
    picture: require('@/assets/images/Female.png') as Picture,
  },
  {
    type: MALE,
    tab: TOILET_BUTTON,
    name: 'txt_male_toilet',
    picture: require('@/assets/images/Male.png') as Picture,
  },
  {
    type: ACCESSIBLE,
    tab: TOILET_BUTTON,
    name: 'txt_disable_toilet',
    picture: require('@/assets/images/Disable.png') as Picture,
  },
  {
    type: FAMILY,
    tab: TOILET_BUTTON,
    name: 'txt_family_toilet',
    picture: require('@/assets/images/Family.png') as Picture,
  },
  {
    type: BABY,
    tab: NURSERY_ROOM_BUTTON,
    name: 'txt_baby_care',
    picture: require('@/assets/images/Nusery.png') as Picture,
  },
  {
    type: DIAPER,
    tab: NURSERY_ROOM_BUTTON,
    name: 'txt_diaper_room',
    picture: require('@/assets/images/Diaper.png') as Picture,
  },
]

export const counterKinds: CounterKind[] = [
  {
    phrase: 'Gift Redemption',
    minutesPerPerson: theVantorPplWaitTime,
    name: 'txt_redemption_counter',
    picture: require('@/assets/images/Gift.png') as Picture,
  },
  {
    phrase: 'Parking',
    minutesPerPerson: parkingPplWaitTime,
    name: 'txt_parking_counter',
    picture: require('@/assets/images/Park.png') as Picture,
  },
  {
    phrase: 'General Enquiry',
    minutesPerPerson: generalPplWaitTime,
    name: 'txt_general',
    picture: require('@/assets/images/Question.png') as Picture,
  },
]
