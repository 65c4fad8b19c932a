/*
 * Builds the free parking gifts of a mall on request and finds one of them by car park and id;
 * nothing is stored, so ids must come out the same each time.
 */
import { findCarPark, onlyFindsCars } from './carParks'
import { findMall } from './malls'
import { text, type LangText } from './texts'

/** Free parking hours, for points or for the member's spending in the mall on that day. */
export type ParkingGift = {
  id: number
  hours: 1 | 2 | 4
  name: LangText
} & ({ kind: 'B'; points: number } | { kind: 'S'; spending: number })

const names: Record<ParkingGift['hours'], LangText> = {
  1: text('One Hour of Free Parking', '一小時免費泊車', '一小时免费停车'),
  2: text('Two Hours of Free Parking', '兩小時免費泊車', '两小时免费停车'),
  4: text('Four Hours of Free Parking', '四小時免費泊車', '四小时免费停车'),
}

export function parkingGiftsOf(mallId: number): ParkingGift[] {
  const mall = findMall(mallId)
  if (!mall?.participates || onlyFindsCars(mallId)) return []
  // The place is part of the id: place 4 in mall 5 gives 504. Renumbering places changes existing
  // ids.
  const gift = (place: number, hours: ParkingGift['hours']) => ({
    id: mallId * 100 + place,
    hours,
    name: names[hours],
  })
  return [
    { ...gift(1, 1), kind: 'B', points: 200 },
    { ...gift(2, 2), kind: 'B', points: 400 },
    { ...gift(3, 4), kind: 'B', points: 800 },
    { ...gift(4, 1), kind: 'S', spending: 300 },
    { ...gift(5, 2), kind: 'S', spending: 600 },
  ]
}

/**
 * Ids contain the mall, so gift 504 is not found from a car park of mall 8.
 */
export function findParkingGift(carParkId: number | null, giftId: number | null) {
  const mallId = findCarPark(carParkId)?.mall.id
  return parkingGiftsOf(mallId ?? 0).find(({ id }) => id === giftId)
}
