import type { ReportedCar } from '@/core/database/parkingInfo'
import { logFailure } from '@/core/reports/reportFailure'
import type { Patience } from '@/core/requests/request'
import { store } from '@/core/state'
import type {
  CarPlate,
  ParkingCard,
  ParkingInfoReply,
} from '@/features/parking/service/memberCarParks'
import { parkingService } from '@/features/parking/service/parkingService'

export async function getCarPlateList(token: string, patience?: Patience): Promise<CarPlate[]> {
  const { lpnList } = await parkingService.getCarPlateList(token, patience)
  return lpnList ?? []
}

/** Marks cars that the contactless service knows. */
export const enrichContactlessValidationStatus = <Car extends ReportedCar>(
  cars: readonly Car[] = [],
) => cars.map(car => ({ ...car, validationStatus: true }))

function readCars(reply: ParkingInfoReply): ReportedCar[] {
  if (reply.status === 0) return reply.carList ?? []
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

/**
 * Adds cars that came in by card to those already known. Nobody can be asked for the older ones without
 * their cards.
 */
export function combineWithOldContactCarList(
  plate: string,
  newCars: readonly ReportedCar[],
): ReportedCar[] {
  const { parkedCarList } = store.getState().memberParking.carPlateList
  const oldCars = parkedCarList.filter(({ validationStatus }) => validationStatus !== true)
  const isMeant = ({ lpn }: ReportedCar) => lpn === plate
  const newCar = newCars.find(isMeant)
  return newCar && oldCars.some(isMeant)
    ? oldCars.map(car => (isMeant(car) ? { ...car, ...newCar } : car))
    : [...oldCars.filter(car => !isMeant(car)), ...newCars]
}
