import type { FastifyInstance, FastifyRequest } from 'fastify'
import { fieldsOf, numberOf, type Fields } from '../../core/bodies'
import type { Context } from '../../core/context'
import { findMall } from '../../world/malls'
import { findRestaurant, isOfKind, isRestaurant, takesGuests } from '../../world/restaurants'
import { findCategory } from '../../world/shops'
import { floorsOf, storesOf, type Store } from '../../world/stores'
import { text } from '../../world/texts'
import { cancelBooking, describeBooking, describeTables, findTimes, makeBooking } from './bookings'
import { toPartnerTexts } from './partnerTexts'
import { describeQueue, findQueueStatus, takeTicket } from './queues'

/** The partner's addresses in the mall file. */
export const DINING_PARTNER_PATH = '/restaurant-queue/partner'
export const SECOND_PARTNER_PATH = '/restaurant-queue/second'

type Answer = (fields: Fields, context: Context) => unknown

/** Answers for a restaurant, and refuses unknown ones. */
const ofRestaurant =
  (answer: (restaurant: Store, fields: Fields, context: Context) => unknown): Answer =>
  (fields, context) => {
    const restaurant = findRestaurant(numberOf(fields, 'r_id'))
    return restaurant ? answer(restaurant, fields, context) : null
  }

const answers: Record<string, Answer> = {
  get_booking: ofRestaurant(describeQueue),
  get_ticket: ofRestaurant(takeTicket),
  get_queue: findQueueStatus,
  get_rev_detail: ofRestaurant(describeTables),
  get_rev_time: ofRestaurant(findTimes),
  make_rev: ofRestaurant(makeBooking),
  get_rev: describeBooking,
  cancel_rev: cancelBooking,
}

/** The partner that runs the restaurants' queues and bookings. */
export function addDiningPartner(app: FastifyInstance, context: Context): void {
  const add = (path: string, answer: Answer) => {
    // Addresses at one mall's server have no file names.
    for (const url of [`${path}.ashx`, path]) {
      app.route({
        method: ['GET', 'POST'],
        url,
        handler: async (request, reply) => {
          const result = await answer(readFields(request), context)
          return result ?? reply.code(400).send({ error: 'It names no mall or restaurant.' })
        },
      })
    }
  }
  for (const base of [DINING_PARTNER_PATH, SECOND_PARTNER_PATH]) {
    const isListed = (store: Store) =>
      base === DINING_PARTNER_PATH ? isRestaurant(store) : isOfKind(store, 'atSecondService')
    add(`${base}/rest_list`, fields => {
      const mall = findMall(numberOf(fields, 'mall_id'))
      return mall && storesOf(mall.id).filter(isListed).map(toRestaurant)
    })
    for (const [name, answer] of Object.entries(answers)) add(`${base}/${name}`, answer)
  }
}

/** Bookings with dishes are sent in the body, everything else in the address. */
const readFields = (request: FastifyRequest): Fields => ({
  ...fieldsOf({ body: request.query }),
  ...fieldsOf(request),
})

const suspended = text(
  'The queue opens again at 6 pm.',
  '候位服務將於下午6時恢復。',
  '排队服务将于 18:00 恢复。',
)
const noText = text('', '', '')

function toRestaurant(store: Store) {
  const { id, mallId, brand, unit, floorId } = store
  const floor = floorsOf(mallId).find(candidate => candidate.id === floorId)?.name
  const isSuspended = isOfKind(store, 'suspended')
  return {
    rId: id,
    ...toPartnerTexts('name', brand.name),
    shopNo: floor ? `${floor}, ${unit}` : unit,
    ...toPartnerTexts('foodType', findCategory(brand).name),
    phone: `+852 3556 ${String(id % 10000).padStart(4, '0')}`,
    orderEnable: takesGuests(store) && !isSuspended,
    reservationEnable: takesGuests(store),
    start1: '11:30',
    close1: '15:00',
    start2: '18:00',
    close2: '22:30',
    lastOrderTime: '21:45',
    ...toPartnerTexts('suspend', isSuspended ? suspended : noText),
  }
}
