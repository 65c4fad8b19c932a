import dayjs from 'dayjs'
import { findMall, type Mall } from './malls'
import { text, type LangText } from './texts'
import type { World } from './world'

export type CarPark = {
  id: number
  mall: Mall
  name: LangText
  /** Free at a usual hour; -1 while the sensors are being repaired. */
  bays: number
  /** Free EV chargers. Some car parks have none at all. */
  chargers?: number
}

type Row = Pick<CarPark, 'bays' | 'chargers'> & { place?: LangText }

const rows: Record<number, Row[]> = {
  5: [
    { place: text('Atrium', '中庭', '中庭'), bays: 42, chargers: 16 },
    { place: text('Terrace', '平台', '露台'), bays: 7, chargers: 0 },
  ],
  8: [{ bays: 180 }],
  2: [{ bays: -1, chargers: 4 }],
}

/** Malls outside the programme have none that the app knows. */
export function carParksOf(mall: Mall): CarPark[] {
  if (!mall.participates) return []
  const { en, tc, sc } = mall.name
  return (rows[mall.id] ?? [{ bays: 64, chargers: 6 }]).map(({ place, ...free }, index) => ({
    id: mall.id * 10 + index + 1,
    mall,
    name: place ? text(`${en} ${place.en}`, tc + place.tc, sc + place.sc) : mall.name,
    ...free,
  }))
}

export function findCarPark(id: number | null): CarPark | undefined {
  const mall = findMall(Math.floor((id ?? 0) / 10))
  return mall && carParksOf(mall).find(carPark => carPark.id === id)
}

/** Cars come and go, so that the number is another one every few minutes. */
export function countFree(usual: number): number {
  const tide = Math.sin(Date.now() / 900_000)
  return Math.round(usual * (1 + 0.15 * tide))
}

/** The plates that members have registered, and the mall where the car stands, if it is parked. */
const cars: { memberId: string; plate: string; mallId?: number }[] = [
  { memberId: '80426173', plate: 'QE 1068', mallId: 5 },
  { memberId: '80426173', plate: 'VN 882' },
]

export const carsOf = (memberId: string) => cars.filter(car => car.memberId === memberId)

const PRICE_OF_AN_HOUR = 16

/** What was paid for a car, or for the fee with this receipt. */
export type ParkingPayment = { plate: string; receiptNo?: string; amount: number; date: string }

/** Parked since noon or, in the morning, for some two hours. The fee grows with every hour. */
export function describeStay(plate: string, { parkingPayments }: World) {
  const now = dayjs()
  const noon = now.startOf('day').add(12, 'hour').add(5, 'minute')
  const start = now.diff(noon, 'minute') >= 10 ? noon : now.subtract(130, 'minute')
  const minutes = now.diff(start, 'minute')
  const [hours, rest] = [Math.floor(minutes / 60), minutes % 60]
  const paid = parkingPayments
    .filter(
      payment => payment.plate === plate && !payment.receiptNo && start.isBefore(payment.date),
    )
    .reduce((sum, { amount }) => sum + amount, 0)
  const inTwoDigits = (figure: number) => String(figure).padStart(2, '0')
  return {
    driveInTime: start.format('DD-MM-YYYY HH:mm:ss'),
    parkingTime: `${inTwoDigits(hours)}:${inTwoDigits(rest)}`,
    outstandingAmt: Math.max(0, Math.ceil(minutes / 60) * PRICE_OF_AN_HOUR - paid),
  }
}

/** What a member owes because the fee of the last stay could not be collected. */
export function debtOf(memberId: string, { parkingPayments }: World) {
  const receiptNo = 'QP260931'
  const isPaid = parkingPayments.some(payment => payment.receiptNo === receiptNo)
  if (memberId !== '80426213' || isPaid) return null
  const mall = findMall(8)!
  return {
    receiptNo,
    lpn: 'TR 4406',
    mallName: mall.name,
    carParkId: 81,
    mallId: mall.id,
    driveOutTime: dayjs().subtract(2, 'day').format('DD-MM-YYYY [18:42]'),
    cardType: 2,
    cardNo: '7730',
    validationStatus: true,
    amount: 96,
  }
}
