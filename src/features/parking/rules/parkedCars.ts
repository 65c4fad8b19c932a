import { logFailure } from '@/core/reports/reportFailure'
import type { Patience } from '@/core/requests/request'
import { store } from '@/core/state'
import type {
  CarPlate,
  ParkingCard,
  ParkingInfoReply,
} from '@/features/parking/service/memberCarParks'
import { parkingService } from '@/features/parking/service/parkingService'
import type { ReportedCar } from './parkingInfo'

export async function getCarPlateList(token: string, patience?: Patience): Promise<CarPlate[]> {
  return (await parkingService.getCarPlateList(token, patience)).lpnList
}

/** Marks cars from the contactless service. */
export const enrichContactlessValidationStatus = <Car extends ReportedCar>(cars: readonly Car[]) =>
  cars.map(car => ({ ...car, validationStatus: true }))

function readCars(reply: ParkingInfoReply): ReportedCar[] {
  const { status = 0, carList } = reply
  if (status === 0) return carList
  logFailure('The car parks did not tell which cars they have')(reply)
  return []
}

type Query = ParkingCard & { token: string; lpn: string }

/** The member's parked cars, and the one that came in by this card. */
export async function getParkedCarList(
  { token, lpn, cardNo, cardType }: Query,
  patience?: Patience,
) {
  const byCard =
    cardNo && cardType
      ? readCars(await parkingService.getContactParkingInfo({ cardNo, cardType }, patience))
      : []
  const contactless = readCars(await parkingService.getContactlessParkingInfo(token, patience))
  return {
    contactlessCarList: enrichContactlessValidationStatus(contactless),
    contactCarList: byCard.map(car => ({
      ...car,
      lpn: car.lpn || lpn,
      cardNo: car.cardNo || cardNo,
      cardType: car.cardType || cardType,
    })),
  }
}

/** The car with its latest report. Values that are missing there are kept. */
function update(car: ReportedCar, report: ReportedCar): ReportedCar {
  const told = Object.entries(report).filter(([, value]) => value !== undefined)
  return { ...car, ...(Object.fromEntries(told) as Partial<ReportedCar>) }
}

/** Adds cars that came in by card to those known before, which can't be loaded again without their cards. */
export function combineWithOldContactCarList(
  plate: string,
  newCars: readonly ReportedCar[],
): ReportedCar[] {
  const { parkedCarList } = store.getState().memberParking.carPlateList
  const oldCars = parkedCarList.filter(({ validationStatus }) => validationStatus !== true)
  const isMeant = ({ lpn }: ReportedCar) => lpn === plate
  const newCar = newCars.find(isMeant)
  return newCar && oldCars.some(isMeant)
    ? oldCars.map(car => (isMeant(car) ? update(car, newCar) : car))
    : [...oldCars.filter(car => !isMeant(car)), ...newCars]
}
