import { numberOf, textOf, type Fields } from '../../core/bodies'
import type { Context } from '../../core/context'
import { toMoment, toPartnerDay, toPartnerTime } from '../../world/partnerTime'
import { isOfKind } from '../../world/restaurants'
import type { Store } from '../../world/stores'
import { firstDay, LARGEST_PARTY, lastDay, statusOf, type TableBooking } from '../../world/tables'
import { text } from '../../world/texts'
import { preferences, toPartnerTexts } from './partnerTexts'
import { keepWaiting } from './queues'

const purposes = [
  text('Any', '沒有特別', '无特别目的'),
  text('Birthday', '生日', '生日'),
  text('Business', '商務', '商务'),
]

export function describeTables() {
  return {
    maxGuest: LARGEST_PARTY,
    startDate: firstDay(),
    endDate: lastDay(),
    preference: preferences,
    purpose: purposes.map((purpose, ppId) => ({ ppId, ...toPartnerTexts('purpose', purpose) })),
  }
}

const HALF_HOUR = 1_800_000
const hours = [
  ['11:30', '14:00'],
  ['18:00', '21:30'],
] as const

/** The hours of a day in which tables are free. */
export function findTimes(restaurant: Store, fields: Fields) {
  const day = textOf(fields, 'rev_date')
  const noon = toMoment(day, '12:00')
  const isMonday = new Date(noon).getUTCDay() === 1
  const isOpen = !Number.isNaN(noon) && !(isMonday && isOfKind(restaurant, 'closedOnMondays'))
  const earliest = Math.ceil(Date.now() / HALF_HOUR) * HALF_HOUR
  const free = hours.flatMap(([start, close]) => {
    if (!isOpen || toMoment(day, close) < earliest) return []
    return [[toMoment(day, start) < earliest ? toPartnerTime(earliest) : start, close]]
  })
  const [[start1 = '', close1 = ''] = [], [start2 = '', close2 = ''] = []] = free
  return { start1, close1, start2, close2 }
}

const full = text('There is no table left.', '餐枱已訂滿。', '餐位已订满。')
const badTime = text('Please choose another time.', '請選擇其他時間。', '请选择其他时间。')

export function makeBooking(restaurant: Store, fields: Fields, { world }: Context) {
  const refuse = (why: typeof full) => ({ revId: 0, ...toPartnerTexts('reject', why) })
  const [date, time] = [textOf(fields, 'rev_date'), textOf(fields, 'rev_time')]
  const guests = numberOf(fields, 'ppl') ?? 0
  if (isOfKind(restaurant, 'full') || guests < 1 || guests > LARGEST_PARTY) return refuse(full)
  if (!(toMoment(date, time) > Date.now()) || date > lastDay()) return refuse(badTime)
  const id = 8001 + world.tableBookings.length
  world.tableBookings.push({
    id,
    restaurantId: restaurant.id,
    date,
    time,
    guests,
    title: textOf(fields, 'title'),
    name: textOf(fields, 'name'),
    phone: textOf(fields, 'phone'),
    dishes: readDishes(fields.sp_dishes),
    bookedAt: Date.now(),
    isCancelled: false,
  })
  return { revId: id, time: now() }
}

const now = () => `${toPartnerDay(Date.now())} ${toPartnerTime(Date.now())}`

function readDishes(dishes: unknown): TableBooking['dishes'] {
  if (!Array.isArray(dishes)) return []
  return (dishes as Fields[]).map(dish => ({
    sdId: numberOf(dish, 'sdId') ?? 0,
    sdEn: textOf(dish, 'sdEn'),
    sdQty: numberOf(dish, 'sdQty') ?? 0,
  }))
}

const findBooking = (fields: Fields, { world }: Context) =>
  world.tableBookings.find(({ id }) => id === numberOf(fields, 'rev_id'))

/** An unknown booking is from before the last reset, and counts as confirmed. */
export async function describeBooking(fields: Fields, context: Context) {
  const booking = findBooking(fields, context)
  await keepWaiting(booking?.restaurantId)
  if (!booking) return { status: 1 }
  const { date, time, guests: guest, title, name, phone, dishes: spDishes } = booking
  const myReservationDetail = { date, time, guest, title, name, phone, spDishes }
  return { status: statusOf(booking), myReservationDetail }
}

const tooLate = text(
  'It is too late to cancel. Please call the restaurant.',
  '已不能取消，請致電餐廳。',
  '已无法取消，请致电餐厅。',
)

export function cancelBooking(fields: Fields, context: Context) {
  const booking = findBooking(fields, context)
  const isOver = !booking || toMoment(booking.date, booking.time) < Date.now()
  if (isOver) return { time: '', ...toPartnerTexts('error', tooLate) }
  booking.isCancelled = true
  return { time: now() }
}
