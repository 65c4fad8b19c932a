import { i18n } from '@/core/language/i18n'
import { logFailure } from '@/core/reports/reportFailure'
import type { Patience } from '@/core/requests/request'
import { isAnswerLost } from '@/core/requests/requestFailure'
import type { AppDispatch } from '@/core/state'
import { isCarAt } from '@/features/parking/car/carPlace'
import { parkedCarList } from '@/features/parking/member/memberParkingActions'
import {
  enrichContactCarInfoFromCarSearchApi,
  searchForCar,
} from '@/features/parking/rules/carSearch'
import { enrichParkedCarList } from '@/features/parking/rules/enrichParkedCarList'
import {
  combineWithOldContactCarList,
  getCarPlateList,
  getParkedCarList,
} from '@/features/parking/rules/parkedCars'
import type { ReportedCar } from '@/features/parking/rules/parkingInfo'
import { isOnlyAvailableForCarSearch } from '@/features/parking/rules/parkingMalls'
import {
  failContactlessRegistration,
  hasNoParkedCar,
  type RegistrationOutcome,
  successContactlessRegistration,
  successForOnlyCarSearchContactlessRegistration,
} from '@/features/parking/rules/registrationOutcomes'
import type { CarPlate, Registration } from '@/features/parking/service/memberCarParks'
import { parkingService } from '@/features/parking/service/parkingService'
import type { CarRegistration, RegistrationResult } from './contactlessRegistrationActions'
import { NO_MALL } from './contactlessRegistrationReducer'
import { MAX_PLATES } from './plateLimit'

type FoundCars = Record<'contactlessCarList' | 'contactCarList' | 'searchedCarList', ReportedCar[]>

const noCars: FoundCars = { contactlessCarList: [], contactCarList: [], searchedCarList: [] }

/**
 * Silent, because the page shows the result of the registration. On the weak line of a car park,
 * answers are slow, but a lost one must not hold the member up for long.
 */
const silently: Patience = { isSilent: true, customTimeout: 20_000 }

/** Some car parks only tell where a car is; others return the member's cars, and the one with this card. */
async function findCars(car: CarRegistration): Promise<FoundCars> {
  if (car.selectedMallId === NO_MALL) return noCars
  if (!isOnlyAvailableForCarSearch(car.selectedMallId)) {
    return { ...(await getParkedCarList(car, silently)), searchedCarList: [] }
  }
  const { lpn, cardNo, cardType } = car
  const places = await searchForCar(car.selectedMallId, { lpn, cardNo, cardType }, silently)
  const found = places.find(place => place !== null)
  const searchedCarList = found ? [{ ...found, outstandingAmt: '-' }] : []
  return { contactlessCarList: [], contactCarList: [], searchedCarList }
}

type RegisteredPlate = {
  /** 0 if the plate is registered, now or from before. */
  registrationStatus: number | 'unknown'
  /** Empty if the registration was successful and there is nothing else to say. */
  registrationMessage: string
  lpnList: CarPlate[]
}

type Answer = { status: number | 'unknown'; message: string }

/** If the answer is lost, the list of the member's plates shows whether it has succeeded. */
async function sendPlate(token: string, registration: Registration): Promise<Answer> {
  try {
    return await parkingService.contactlessParkingRegistration(registration)
  } catch (failure) {
    const plates = await getCarPlateList(token, silently).catch(() => null)
    if (plates?.some(({ lpn }) => lpn === registration.lpn)) return { status: 0, message: '' }
    if (plates || !isAnswerLost(failure)) throw failure
    return { status: 'unknown', message: i18n.t('txt_contactless_registration_unknown') }
  }
}

async function registerPlate(car: CarRegistration): Promise<RegisteredPlate> {
  const { token, memberId, lpn, cardType, cardNo } = car
  const plates = await getCarPlateList(token)
  if (plates.some(plate => plate.lpn === lpn)) {
    const registrationMessage = i18n.t('txt_contactless_register_registered')
    return { registrationStatus: 0, registrationMessage, lpnList: plates }
  }
  if (plates.length >= MAX_PLATES) {
    const registrationMessage = i18n.t('txt_contactless_register_max', { no: MAX_PLATES })
    return { registrationStatus: 1, registrationMessage, lpnList: plates }
  }
  const { status, message } = await sendPlate(token, { memberId, lpn, cardType, cardNo })
  const isRegistered = status === 0
  // The registration is valid even if the list can't be loaded.
  const lpnList = await getCarPlateList(token, silently).catch((error: unknown) => {
    logFailure('The plates could not be read after a registration')(error)
    return isRegistered ? [...plates, { lpn, validationSts: false }] : plates
  })
  const refusal = isRegistered ? '' : i18n.t('txt_contactless_registration_failed')
  return { registrationStatus: status, registrationMessage: message || refusal, lpnList }
}

async function completeCars(lpn: string, { contactlessCarList, ...cars }: FoundCars) {
  const byCard = await enrichContactCarInfoFromCarSearchApi(cars.contactCarList, silently)
  // The plate was registered while the car parks were asked, so both lists may contain the car.
  const isListed = ({ lpn: carPlate, carParkId }: ReportedCar) =>
    contactlessCarList.some(car => isCarAt(car, { carPlate, carParkId }))
  return enrichParkedCarList([
    ...contactlessCarList,
    ...combineWithOldContactCarList(lpn, byCard).filter(car => !isListed(car)),
    ...cars.searchedCarList,
  ])
}

/** Registers a member's plate. If the car is parked, it is added to the list of parked cars. */
export async function registerCar(
  car: CarRegistration,
  dispatch: AppDispatch,
): Promise<RegistrationResult> {
  const { lpn, selectedMallId } = car
  let status: RegistrationOutcome = failContactlessRegistration
  try {
    const search = findCars(car).catch((error: unknown) => {
      logFailure('The car could not be looked for at its registration')(error)
      return noCars
    })
    const { registrationStatus, registrationMessage, lpnList } = await registerPlate(car)
    if (registrationStatus === 'unknown') return { status, message: registrationMessage }
    const cars = await search
    const isParked = Object.values(cars).some(list => list.length > 0)
    if (!isParked) return { status: hasNoParkedCar, message: registrationMessage }
    if (registrationStatus === 0) {
      status = isOnlyAvailableForCarSearch(selectedMallId)
        ? successForOnlyCarSearchContactlessRegistration
        : successContactlessRegistration
    }
    const parkedCars = await completeCars(lpn, cars)
    dispatch(parkedCarList.loaded({ lpnList, parkedCarList: parkedCars, lpn }))
    return { status, message: '' }
  } catch (error) {
    return { status, error }
  }
}
