/*
 * Answers requests about car parks and the cars in them: free bays and chargers, a member's plates
 * and parked cars, and free hours. The two GET addresses check a key or signature of their own.
 * The POST addresses pass through answer, which checks the signed headers, and, except for the
 * list of cars by card, through answerMember, which finds the member before the request is
 * handled. Free hours and plate changes are then left to freeHours and registration, which receive
 * the world and change it.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify'
import { createHash } from 'node:crypto'
import { addresses } from '../../addresses'
import { fieldsOf, numberOf, textOf, type Fields } from '../../core/bodies'
import { headerOf, isSame, sha256 } from '../../core/checks'
import type { Context } from '../../core/context'
import { refusal, refusals } from '../../core/replies'
import { findSession } from '../../core/sessions'
import { keyOf } from '../../keys'
import { countFree, findCarPark } from '../../world/carParks'
import type { Member } from '../../world/members'
import { carsOf, describeCar, findCarOf, platesOf } from '../../world/parkedCars'
import { findMember } from '../../world/world'
import { addCarParkFeeds } from './carParkFeeds'
import { reserveForPoints, reserveForSpending } from './freeHours'
import { register, removePlate } from './registration'

type Query = { Querystring: Record<string, unknown> }

/** The car parks: their free bays, and the cars that they recognise by plates or cards. */
export function addParking(app: FastifyInstance, context: Context): void {
  addCarParkFeeds(app, context)

  app.get<Query>(addresses.PARKING_VACANCY_URL, (request, reply) => {
    const key = headerOf(request, 'ocp-apim-subscription-key')
    if (!isSame(key, keyOf('PARKING_VACANCY_KEY'))) return reply.code(401).send({})
    // An unknown car park isn't an error here: the list is just empty.
    const carPark = findCarPark(numberOf(request.query, 'carpark'))
    return { carparks: carPark ? [{ available_bay: countFree(carPark.bays) }] : [] }
  })

  app.get<Query>(addresses.EV_CHARGER_API_BASE_URL, ({ query }, reply) => {
    const seconds = textOf(query, 'timestamp')
    // The signed text has a fixed order, whatever the order in the query:
    // siteID=51&timestamp=1700000000, directly followed by the salt. The timestamp has to be ten
    // digits, which are seconds.
    const signed = `siteID=${textOf(query, 'siteID')}&timestamp=${seconds}`
    const sign = createHash('md5').update(signed + keyOf('EV_CHARGER_SALT'))
    const isSigned = /^\d{10}$/.test(seconds) && isSame(textOf(query, 'sign'), sign.digest('hex'))
    if (!isSigned) return reply.code(401).send({})
    const chargers = findCarPark(numberOf(query, 'siteID'))?.chargers
    // A car park that is unknown or has no chargers gives an empty occupancy, which differs from 0
    // available ones.
    return { occupancy: chargers === undefined ? {} : { available: countFree(chargers) } }
  })

  // The builder runs only for a request with a good signature. Otherwise the refusal is sent with
  // HTTP status 401.
  const answer = (address: string, build: (fields: Fields) => object) =>
    app.post(address, (request, reply) =>
      hasParkingSignature(request)
        ? build(fieldsOf(request))
        : reply.code(401).send(refusal(refusals.badSignature, 'eng')),
    )

  /** Some requests contain the login, others only the member's id. */
  const answerMember = (
    address: string,
    field: 'memberToken' | 'lmsToken' | 'memberId',
    build: (member: Member, fields: Fields) => object,
  ) =>
    answer(address, fields => {
      const { world } = context
      const name = textOf(fields, field)
      // An id is looked up among the members, a token among the sessions. If neither finds a
      // member, the refusal goes out as an ordinary reply, so the caller has to read its body to
      // notice.
      const member = field === 'memberId' ? findMember(world, name) : findSession(world, name)
      return member ? build(member, fields) : refusal(refusals.sessionOver, 'eng')
    })

  const contactless = addresses.PARKING_CONTACTLESS_URL
  const byCard = addresses.PARKING_CONTACT_URL

  answerMember(`${contactless}/licensePlateList`, 'memberToken', ({ memberId }) => ({
    lpnList: platesOf(context.world, memberId).map(({ plate, isValidated }) => ({
      lpn: plate,
      validationSts: isValidated,
    })),
  }))
  answerMember(`${contactless}/parkingInfo`, 'memberToken', ({ memberId }) => ({
    status: 0,
    carList: carsOf(context.world, memberId).map(describeCar),
  }))
  answerMember(`${contactless}/registration`, 'memberId', ({ memberId }, fields) =>
    register(context.world, memberId, fields),
  )
  answerMember(`${contactless}/removeVehicle`, 'memberId', ({ memberId }, fields) =>
    removePlate(context.world, memberId, textOf(fields, 'lpn')),
  )

  // Type and number both have to match. The car park isn't compared here, and the result may be
  // empty or hold several cars.
  const findCarsByCard = (fields: Fields) =>
    context.world.parkedCars.filter(
      ({ card }) =>
        card?.type === numberOf(fields, 'cardType') && card.no === textOf(fields, 'cardno'),
    )
  answer(`${byCard}/parkingInfo`, fields => ({
    status: 0,
    carList: findCarsByCard(fields).map(describeCar),
  }))

  // Each way to get free hours exists under two addresses that differ only in how they find the
  // car: by the member's plate and car park, or by card.
  for (const [path, reserve] of [
    ['/giftreservebybonuspoint', reserveForPoints],
    ['/giftreservebyspending', reserveForSpending],
  ] as const) {
    answerMember(contactless + path, 'lmsToken', (member, fields) => {
      const place = { plate: textOf(fields, 'lpn'), carParkId: numberOf(fields, 'carParkId') }
      const car = findCarOf(context.world, member.memberId, place)
      return reserve(context.world, member, car, fields)
    })
    // The first car with the card is used, undefined if there is none. The reserve functions
    // answer notParked for a missing car and for one in another car park than the request names,
    // which the search by card leaves open.
    answerMember(byCard + path, 'lmsToken', (member, fields) =>
      reserve(context.world, member, findCarsByCard(fields)[0], fields),
    )
  }
}

function hasParkingSignature(request: FastifyRequest): boolean {
  const key = keyOf('PARKING_API_KEY')
  const time = headerOf(request, 'x-cpms-timestamp')
  // The text is rebuilt from the backend's own key and the sent time, such as key_1700000000000.
  const signature = sha256(`${key}_${time}`)
  // The time has to be 13 digits, which are milliseconds. The key header and the signature are
  // both required: either one alone isn't enough.
  return (
    /^\d{13}$/.test(time) &&
    isSame(headerOf(request, 'x-cpms-key'), key) &&
    isSame(headerOf(request, 'x-cpms-sign'), signature)
  )
}
