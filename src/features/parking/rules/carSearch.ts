import dayjs from 'dayjs'
import type { Records } from '@/core/database/records'
import { logFailure } from '@/core/reports/reportFailure'
import type { Patience } from '@/core/requests/request'
import { createStoredDate } from '@/core/values/dateWindows'
import { FILE_DATE_PATTERN, toWholeNumber } from '@/core/values/fileValues'
import { encipherPlate } from '@/features/parking/service/encipherPlate'
import type { ParkingCard } from '@/features/parking/service/memberCarParks'
import { parkingService } from '@/features/parking/service/parkingService'
import { readCarFeed } from '@/features/parking/service/readCarFeed'
import { parkingDBHelper } from '@/features/parking/vacancies/parkingDBHelper'
import { toParkingDuration } from './parkingDuration'
import type { ReportedCar } from './parkingInfo'

type SearchedCar = ParkingCard & { lpn: string }

/** The place where a car park has found a car. Its fee is not included. */
type FoundCar = SearchedCar &
  Pick<ReportedCar, 'mallId' | 'carParkId' | 'floor' | 'bayNo'> & {
    driveInTime: string
    parkingTime: string
    notAvailableForRedeem: true
  }

type Place = Pick<FoundCar, 'lpn' | 'floor' | 'bayNo' | 'driveInTime' | 'parkingTime'>

/** The time between two moments of a feed; empty if one of them is missing. */
function findParkingTime(entry = '', now = ''): string {
  const [start, end] = [entry, now].map(text => createStoredDate(text, FILE_DATE_PATTERN))
  return start && end ? toParkingDuration(dayjs(end).diff(start, 'minute')) : ''
}

async function askForLocation(
  address: string,
  { lpn: plate }: SearchedCar,
  patience?: Patience,
): Promise<Place | null> {
  const query = await encipherPlate(plate)
  const { resCode, data } = await parkingService.getCarLocInfo(address, query, patience)
  const [place] = data ?? []
  const minutes = toWholeNumber(place?.parkTime)
  return resCode === 0 && place
    ? {
        lpn: plate,
        floor: place.floorName,
        bayNo: place.spaceNo,
        driveInTime: place.inTime ?? '',
        parkingTime: Number.isNaN(minutes) ? '' : toParkingDuration(minutes),
      }
    : null
}

async function askFeed(
  address: string,
  { lpn, cardNo }: SearchedCar,
  patience?: Patience,
): Promise<Place | null> {
  const xml = await parkingService.searchForCar(address, lpn, cardNo, patience)
  const car = await readCarFeed(xml, 'carinfo')
  return car
    ? {
        lpn: car.license_plate ?? '',
        floor: car.floor,
        bayNo: car.bay_no,
        driveInTime: car.entry_time ?? '',
        parkingTime: findParkingTime(car.entry_time, car.current_time),
      }
    : null
}

async function searchCarPark(
  { id, mall_id, api }: Records['Parking'],
  car: SearchedCar,
  patience?: Patience,
): Promise<FoundCar | null> {
  const address = api ?? ''
  const ask = address.endsWith('GetCarLocInfo') ? askForLocation : askFeed
  try {
    const place = await ask(address, car, patience)
    const { cardNo, cardType } = car
    const found = { mallId: mall_id, carParkId: id, cardNo, cardType }
    return place && { ...place, ...found, notAvailableForRedeem: true }
  } catch (error) {
    logFailure('A car park could not be asked for a car')(error)
    return null
  }
}

/** Asks all car parks of the mall that support this; the list is empty if none does. */
export async function searchForCar(
  mallId: number,
  car: SearchedCar,
  patience?: Patience,
): Promise<(FoundCar | null)[]> {
  try {
    await parkingDBHelper.fetchMallParkingFromServer(mallId, patience)
  } catch {
    return []
  }
  const carParks = parkingDBHelper.getParkingListByMall(mallId).filter(({ api }) => api)
  return Promise.all(carParks.map(carPark => searchCarPark(carPark, car, patience)))
}

async function complete(car: ReportedCar, patience?: Patience): Promise<ReportedCar> {
  const places = (await searchForCar(car.mallId, car, patience)).filter(
    place => place?.lpn === car.lpn,
  )
  // A car park may also return a car that has left already.
  const isThere = (place: FoundCar | null) => String(place?.carParkId) === String(car.carParkId)
  const found = places.find(isThere) ?? places[0]
  if (!found) return car
  const { floor, bayNo, parkingTime, driveInTime } = found
  return {
    ...car,
    floor,
    bayNo,
    parkingTime: parkingTime || car.parkingTime,
    driveInTime: driveInTime || car.driveInTime,
  }
}

/** Adds the place to cars that came in by card, if their car parks tell it. */
export const enrichContactCarInfoFromCarSearchApi = (
  cars: readonly ReportedCar[],
  patience?: Patience,
): Promise<ReportedCar[]> => Promise.all(cars.map(car => complete(car, patience)))
