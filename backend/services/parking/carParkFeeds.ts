import dayjs from 'dayjs'
import type { FastifyInstance, FastifyRequest } from 'fastify'
import { createDecipheriv } from 'node:crypto'
import { addresses, CAR_PARK_FEEDS_PATH } from '../../addresses'
import { fieldsOf, textOf } from '../../core/bodies'
import { headerOf, isSame } from '../../core/checks'
import type { Context } from '../../core/context'
import { keyOf } from '../../keys'
import { countFree, findCarPark, type CarPark } from '../../world/carParks'
import { toFileDate } from '../../world/dates'
import { describeCar, findBay, type ParkedCar } from '../../world/parkedCars'
import { html } from '../pages/html'

type CarParkCall = { Params: { id: string }; Querystring: Record<string, unknown> }

/** The types of feeds, by the names at the end of their addresses. */
const feeds = {
  xml: 'getvacancy.aspx',
  list: 'qelo_get_available_bay.php',
  cards: 'find-car.aspx',
  cameras: 'GetCarLocInfo',
}

const addressOf = ({ id }: CarPark, feed: keyof typeof feeds, origin: string) =>
  `${origin}${CAR_PARK_FEEDS_PATH}${id}/${feeds[feed]}`

export function vacancyAddress(carPark: CarPark, origin: string): string {
  return carPark.feed === 'service'
    ? `${origin}${addresses.PARKING_VACANCY_URL}?carpark=${carPark.id}`
    : addressOf(carPark, carPark.feed, origin)
}

export function finderAddress(carPark: CarPark, origin: string): string {
  const { finder } = carPark
  if (!finder) return ''
  return addressOf(carPark, finder, origin) + (finder === 'cards' ? '?licenceplate=' : '')
}

/** The car parks with their own back ends, which have different formats. */
export function addCarParkFeeds(app: FastifyInstance, context: Context): void {
  const pathOf = (feed: keyof typeof feeds) => `${CAR_PARK_FEEDS_PATH}:id/${feeds[feed]}`

  const findCar = ({ id }: CarParkCall['Params'], plate: string): ParkedCar | undefined =>
    context.world.parkedCars.find(car => car.plate === plate && car.carParkId === Number(id))

  app.get<CarParkCall>(pathOf('xml'), ({ params }, reply) => {
    const { bays = -1 } = findCarPark(Number(params.id)) ?? {}
    const feed = html`<car><vacancyinfo vacancy="${String(countFree(bays))}" /></car>`
    return reply.type('application/xml').send(feed.markup)
  })

  app.get<CarParkCall>(pathOf('list'), ({ params }) => {
    const carPark = findCarPark(Number(params.id))
    return carPark ? [{ AvailableBay: String(countFree(carPark.bays)) }] : []
  })

  app.get<CarParkCall>(pathOf('cards'), ({ params, query }, reply) => {
    const car = findCar(params, textOf(query, 'licenceplate'))
    const place = car && { ...describeCar(car), ...findBay(car) }
    const found =
      place &&
      html`<carinfo
        license_plate="${place.lpn}"
        floor="${place.floor}"
        bay_no="${place.bay}"
        entry_time="${place.driveInTime}"
        current_time="${toFileDate(dayjs())}"
      />`
    return reply.type('application/xml').send(html`<car>${found}</car>`.markup)
  })

  app.post<CarParkCall>(pathOf('cameras'), (request, reply) => {
    const isKnown =
      isSame(headerOf(request, 'user'), keyOf('CAR_LOCATION_USER')) &&
      isSame(headerOf(request, 'pwd'), keyOf('CAR_LOCATION_PASSWORD'))
    if (!isKnown) return reply.code(401).send({ resCode: 401, resMsg: 'Unknown user' })
    const plate = readPlate(request)
    if (plate === null) return { resCode: 2, resMsg: 'The plate cannot be read', data: [] }
    const car = findCar(request.params, plate)
    if (!car) return { resCode: 1, resMsg: 'Not here', data: [] }
    const { floor, bay } = findBay(car)
    const parkTime = Math.floor((Date.now() - car.enteredAt) / 60_000)
    const inTime = describeCar(car).driveInTime
    return { resCode: 0, resMsg: '', data: [{ floorName: floor, spaceNo: bay, inTime, parkTime }] }
  })
}

/** The plate in a request. It is encrypted with the date of the phone that has sent it. */
function readPlate(request: FastifyRequest): string | null {
  const data = textOf(fieldsOf(request), 'data')
  // A phone in another time zone may have another date.
  for (const offset of [0, -1, 1]) {
    const day = dayjs().add(offset, 'day').format('YYYYMMDD')
    try {
      const key = keyOf('CAR_LOCATION_KEY')
      const decipher = createDecipheriv('des-ede3-cbc', key, day)
      const text = decipher.update(data, 'base64', 'utf8') + decipher.final('utf8')
      const { plateNo } = JSON.parse(text) as { plateNo?: unknown }
      if (typeof plateNo === 'string') return plateNo
    } catch {
      // Encrypted with another date, or not a plate.
    }
  }
  return null
}
