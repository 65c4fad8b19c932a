import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify'
import { fieldsOf, numberOf } from '../../core/bodies'
import type { Context } from '../../core/context'
import { findMall } from '../../world/malls'
import { categories, isDining } from '../../world/shops'
import { storesOf, type Store } from '../../world/stores'
import type { World } from '../../world/world'

/** The address under which the mall file names the restaurant partner. */
export const DINING_PARTNER_PATH = '/restaurant-queue/partner'

/** The partner that runs the restaurants' queues and bookings. */
export function addDiningPartner(app: FastifyInstance, context: Context): void {
  const listRestaurants = (request: FastifyRequest, reply: FastifyReply) => {
    const mall = findMall(numberOf(fieldsOf({ body: request.query }), 'mall_id'))
    if (!mall) return reply.code(400).send({ error: '"mall_id" names no mall' })
    return storesOf(mall.id)
      .filter(({ brand }) => isDining(brand))
      .map(toRestaurant)
  }
  app.get(`${DINING_PARTNER_PATH}/rest_list.ashx`, listRestaurants)
  // One mall's server has no file names in its addresses.
  app.get(`${DINING_PARTNER_PATH}/rest_list`, listRestaurants)

  for (const ending of ['.ashx', '']) {
    app.get(`${DINING_PARTNER_PATH}/get_queue${ending}`, () => ({
      currentQueue: findCalledNumber(context.world),
    }))
    app.get(`${DINING_PARTNER_PATH}/get_rev${ending}`, () => ({ status: CONFIRMED }))
  }
}

const CONFIRMED = 1
const FIRST_CALLED = 45
const CALL_MS = 60_000

/** The next number is called every minute. After the last one the numbers begin again. */
function findCalledNumber({ startedAt }: World): string {
  const called = FIRST_CALLED + Math.floor((Date.now() - startedAt) / CALL_MS)
  return `A${String(called % 1000).padStart(3, '0')}`
}

function toRestaurant({ id, brand, unit }: Store) {
  const kind = categories.find(category => category.id === brand.category)?.name
  return {
    rId: id,
    nameEn: brand.name.en,
    nameZht: brand.name.tc,
    nameZhs: brand.name.sc,
    shopNo: unit,
    foodTypeEn: kind?.en,
    foodTypeZht: kind?.tc,
    foodTypeZhs: kind?.sc,
    phone: `+852 3556 ${String(id % 10000).padStart(4, '0')}`,
    orderEnable: true,
    reservationEnable: true,
    start1: '11:30',
    close1: '15:00',
    start2: '18:00',
    close2: '22:30',
    lastOrderTime: '21:45',
    suspendEn: '',
    suspendZht: '',
    suspendZhs: '',
  }
}
