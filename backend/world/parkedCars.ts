import dayjs from 'dayjs'
import { findCarPark, findMallId, onlyFindsCars } from './carParks'
import { toFileDate } from './dates'
import type { World } from './world'

/** A plate that a member has registered. */
export type Plate = {
  memberId: string
  plate: string
  /** Whether the car parks know the car, which is the case after its first visit. */
  isValidated: boolean
}

/** 1 Octopus, 2 credit card, 3 UnionPay */
type GateCard = { type: number; no: string }

export type ParkedCar = {
  plate: string
  carParkId: number
  enteredAt: number
  /** Set if the gate was opened by a card, not by the plate. */
  card?: GateCard
  /** The free minutes for receipts and for points. */
  receiptMinutes: number
  pointMinutes: number
  paid: number
  /** The time until which a car without a fee may stay. */
  graceUntil?: number
  leavesAt?: number
}

/** A car that will arrive at a car park. */
export type Arrival = { plate: string; carParkId: number; at: number; staysFor?: number }

const MINUTE = 60_000
export const GRACE_MINUTES = 15
/** The time that a car needs to leave after it was paid for, and how long it stays away. */
const MINUTES_TO_LEAVE = 10
const MINUTES_AWAY = 15
/** The longest time that a car is parked, as nobody parks for days. After that it has left and returned. */
const LONGEST_STAY = 600 * MINUTE
export const PRICE_OF_A_QUARTER = 4

/** The first one of Solane Place. */
const USUAL_CAR_PARK = 51

/** A car that comes for a short time and leaves again. */
const VISITOR = 'VN882'

export const MOST_PLATES = 3

/** The registration of this plate is refused. */
export const REFUSED_PLATE = 'NO4040'

const drivesIn = (plate: string, carParkId: number, enteredAt: number, card?: GateCard) => ({
  plate,
  carParkId,
  enteredAt,
  card,
  receiptMinutes: 0,
  pointMinutes: 0,
  paid: 0,
})

export const createPlates = (): Plate[] =>
  [
    { memberId: '80426173', plate: 'QE1068' },
    { memberId: '80426173', plate: VISITOR },
    { memberId: '80426207', plate: 'HK2046' },
    { memberId: '80426207', plate: 'LM808' },
    { memberId: '80426207', plate: 'YY1313' },
    { memberId: '80426213', plate: 'TR4406' },
  ].map(plate => ({ ...plate, isValidated: true }))

/** Two of the cars have come in by card, and don't belong to a member yet. */
export const createParkedCars = (now: number): ParkedCar[] => [
  drivesIn('QE1068', 51, now - 100 * MINUTE),
  drivesIn('HK2046', 52, now - 35 * MINUTE),
  drivesIn('LM808', 121, now - 250 * MINUTE),
  drivesIn('KV7214', 122, now - 160 * MINUTE, { type: 1, no: '12345678' }),
  drivesIn('PK7215', 171, now - 55 * MINUTE, { type: 2, no: '411111XXXXXX1111' }),
]

export const createArrivals = (now: number): Arrival[] => [
  { plate: VISITOR, carParkId: 52, at: now + 3 * MINUTE, staysFor: MINUTES_TO_LEAVE },
]

function letIn(world: World, { plate, carParkId, at, staysFor }: Arrival): void {
  const leavesAt = staysFor && at + staysFor * MINUTE
  world.parkedCars.push({ ...drivesIn(plate, carParkId, at), leavesAt })
  // The car parks know the plate from now on.
  const known = world.plates.find(one => one.plate === plate)
  if (known) known.isValidated = true
}

/**
 * Drives a car into a car park, or out if it is there, and returns which. If `carParkId` is given, the car
 * leaves any other car park unnoticed, and that one continues to list it.
 */
export function passGate(world: World, plate: string, carParkId: number | null): 'in' | 'out' {
  const isMeant = (car: ParkedCar) =>
    car.plate === plate && (carParkId === null || car.carParkId === carParkId)
  const isThere = world.parkedCars.some(isMeant)
  world.parkedCars = world.parkedCars.filter(car => !isMeant(car))
  world.arrivals = world.arrivals.filter(arrival => arrival.plate !== plate)
  if (!isThere) letIn(world, { plate, carParkId: carParkId ?? USUAL_CAR_PARK, at: Date.now() })
  return isThere ? 'out' : 'in'
}

/** Extends the time that a car has been parked. Returns whether the car is parked. */
export function parkLonger({ parkedCars }: World, plate: string, minutes: number): boolean {
  const car = parkedCars.find(one => one.plate === plate)
  if (car) car.enteredAt -= minutes * MINUTE
  return car !== undefined
}

/** Lets cars leave and arrive at their times. */
export function moveCars(world: World, now: number): void {
  for (const car of world.parkedCars) {
    if (now - car.enteredAt > LONGEST_STAY) {
      Object.assign(car, drivesIn(car.plate, car.carParkId, now - 100 * MINUTE, car.card))
    }
  }
  const leaving = world.parkedCars.filter(({ leavesAt = Infinity }) => leavesAt <= now)
  world.parkedCars = world.parkedCars.filter(car => !leaving.includes(car))
  for (const { plate, carParkId } of leaving) {
    const staysFor = plate === VISITOR ? MINUTES_TO_LEAVE : undefined
    world.arrivals.push({ plate, carParkId, at: now + MINUTES_AWAY * MINUTE, staysFor })
  }
  const arriving = world.arrivals.filter(({ at }) => at <= now)
  world.arrivals = world.arrivals.filter(({ at }) => at > now)
  for (const arrival of arriving) {
    const isThere = world.parkedCars.some(({ plate }) => plate === arrival.plate)
    // The last update may have been hours ago, so the car arrives only now.
    if (!isThere) letIn(world, { ...arrival, at: Math.max(arrival.at, now - 5 * MINUTE) })
  }
}

export const platesOf = ({ plates }: World, memberId: string) =>
  plates.filter(plate => plate.memberId === memberId)

/** The member's parked cars that are recognised by their plates. */
export function carsOf(world: World, memberId: string): ParkedCar[] {
  const known = platesOf(world, memberId).filter(({ isValidated }) => isValidated)
  return world.parkedCars.filter(
    ({ plate, carParkId }) =>
      !onlyFindsCars(findMallId(carParkId)) && known.some(one => one.plate === plate),
  )
}

/**
 * A parked car of a member. Two car parks may list its plate, if one of them has not noticed that it has
 * left.
 */
export const findCarOf = (
  world: World,
  memberId: string,
  place: Pick<ParkedCar, 'plate'> & { carParkId: number | null },
) =>
  carsOf(world, memberId).find(
    ({ plate, carParkId }) => plate === place.plate && carParkId === place.carParkId,
  )

/** The fee: each quarter of an hour that has begun, except the free ones. */
function feeOf(car: ParkedCar, now: number): number {
  if ((car.graceUntil ?? 0) > now) return 0
  const free = car.receiptMinutes + car.pointMinutes
  const minutes = Math.max(0, (now - car.enteredAt) / MINUTE - free)
  return Math.max(0, Math.ceil(minutes / 15) * PRICE_OF_A_QUARTER - car.paid)
}

/** Whether this is the car's fee now, or was when the driver looked. */
export const isFee = (car: ParkedCar, amount: number | null) =>
  amount === feeOf(car, Date.now()) || amount === feeOf(car, Date.now() - 15 * MINUTE)

/** Lets a car without a fee leave. */
export function release(car: ParkedCar, paid = 0): void {
  car.paid += paid
  car.graceUntil = Date.now() + GRACE_MINUTES * MINUTE
  car.leavesAt = Date.now() + MINUTES_TO_LEAVE * MINUTE
}

/** A car in the format of the car parks' services. */
export function describeCar(car: ParkedCar) {
  const minutes = Math.floor((Date.now() - car.enteredAt) / MINUTE)
  const [hours, rest] = [Math.floor(minutes / 60), minutes % 60]
  const inTwoDigits = (figure: number) => String(figure).padStart(2, '0')
  return {
    mallId: findMallId(car.carParkId),
    carParkId: car.carParkId,
    lpn: car.plate,
    driveInTime: toFileDate(dayjs(car.enteredAt)),
    parkingTime: `${inTwoDigits(hours)}:${inTwoDigits(rest)}`,
    outstandingAmt: feeOf(car, Date.now()),
    redeemedMins: car.receiptMinutes,
    redeemedBonusMins: car.pointMinutes,
    notAvailableForRedeem: false,
    paymentSettle: false,
    paymentInVuvevi: false,
    ...(car.card && { cardNo: car.card.no, cardType: car.card.type }),
  }
}

/** The place of a car: always the same bay for the same plate. */
export function findBay({ plate, carParkId }: ParkedCar) {
  const digits = Number(plate.replace(/\D/g, '')) || 1
  return { floor: `B${(carParkId % 2) + 1}`, bay: `${'ABCDEF'[digits % 6]}${(digits % 48) + 1}` }
}

/** The unpaid fee of a member's last stay, which could not be collected. */
export function debtOf(memberId: string, { paidReceipts }: World) {
  const receiptNo = 'QP260931'
  if (memberId !== '80426213' || paidReceipts.has(receiptNo)) return null
  const { mall } = findCarPark(81)!
  return {
    receiptNo,
    lpn: 'TR4406',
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
