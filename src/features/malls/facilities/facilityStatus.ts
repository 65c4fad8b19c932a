import { i18n } from '@/core/language/i18n'
import { type CounterKind, facilityTypes } from './facilityKinds'
import type { FacilityEntry, SuspensionEntry } from './smartToiletService'

export type FacilityStatus = { text: string; isFree: boolean }

const free = (text: string): FacilityStatus => ({ text, isFree: true })
const busy = (text: string): FacilityStatus => ({ text, isFree: false })

const suspended = () => busy(i18n.t('txt_toilet_maintance'))

function getWashroomStatus({ queuetime }: FacilityEntry): FacilityStatus {
  switch (queuetime) {
    case 'mild':
      return busy(i18n.t('txt_ccc_using', { mins: 5 }))
    case 'short':
      return busy(i18n.t('txt_ccc_using', { mins: 10 }))
    case 'moderate':
      return busy(i18n.t('txt_toilet_wait', { mins: 15 }))
    case 'long':
      return busy(i18n.t('txt_toilet_wait', { mins: 20 }))
    default:
      return free(i18n.t('txt_toilet_available'))
  }
}

const cubicles = [1, 2, 3, 4, 5, 6, 7] as const

function getRoomStatus(room: FacilityEntry): FacilityStatus {
  const hasFreeCubicle = cubicles.some(number => room[`cubicle_${number}`] === false)
  return hasFreeCubicle ? free(i18n.t('txt_available')) : busy(i18n.t('txt_using'))
}

/** Undefined if the people are not counted. */
function getCounterStatus({ PeopleCount: people = NaN }: FacilityEntry, minutesPerPerson: number) {
  if (people === 0) return free(i18n.t('txt_ccc_available'))
  if (people === -1) return suspended()
  if (!(people > 0)) return undefined
  const mins = people * minutesPerPerson
  return busy(mins < 30 ? i18n.t('txt_ccc_using', { mins }) : i18n.t('txt_ccc_more_than_30mins'))
}

/** Types that have another name in the list of closed facilities. */
const suspendedTypes: Record<string, string | undefined> = {
  disable: facilityTypes.ACCESSIBLE,
  baby: facilityTypes.BABY,
}

/** If there are several entries for a facility, the first one counts. */
function isSuspended(
  { toilet_type, shop_number }: FacilityEntry,
  suspensions: readonly SuspensionEntry[],
) {
  const entry = suspensions.find(
    ({ Type, Name }) => Name === shop_number && (suspendedTypes[Type] ?? Type) === toilet_type,
  )
  return entry?.Status === 1
}

const washrooms: string[] = [facilityTypes.FEMALE, facilityTypes.MALE]

export function getFacilityStatus(
  facility: FacilityEntry,
  suspensions: readonly SuspensionEntry[],
  counter?: CounterKind,
): FacilityStatus | undefined {
  if (isSuspended(facility, suspensions)) return suspended()
  if (counter) return getCounterStatus(facility, counter.minutesPerPerson)
  const isWashroom = washrooms.includes(facility.toilet_type)
  return isWashroom ? getWashroomStatus(facility) : getRoomStatus(facility)
}
