import type { FastifyInstance, FastifyRequest } from 'fastify'
import { createHash } from 'node:crypto'
import { addresses } from '../../addresses'
import { fieldsOf, numberOf, textOf } from '../../core/bodies'
import { headerOf, isSame, sha256 } from '../../core/checks'
import type { Context } from '../../core/context'
import { refusal, refusals } from '../../core/replies'
import { findSession } from '../../core/sessions'
import { keyOf } from '../../keys'
import type { Member } from '../../world/members'
import { carsOf, countFree, describeStay, findCarPark } from '../../world/parking'

type Query = { Querystring: Record<string, unknown> }

/** The car parks: what is free in them, and the cars that they know by their plates. */
export function addParking(app: FastifyInstance, context: Context): void {
  app.get<Query>(addresses.PARKING_VACANCY_URL, (request, reply) => {
    const key = headerOf(request, 'ocp-apim-subscription-key')
    if (!isSame(key, keyOf('PARKING_VACANCY_KEY'))) return reply.code(401).send({})
    const carPark = findCarPark(numberOf(request.query, 'carpark'))
    return { carparks: carPark ? [{ available_bay: countFree(carPark.bays) }] : [] }
  })

  app.get<Query>(addresses.EV_CHARGER_API_BASE_URL, ({ query }, reply) => {
    const signed = `siteID=${textOf(query, 'siteID')}&timestamp=${textOf(query, 'timestamp')}`
    const sign = createHash('md5').update(signed + keyOf('EV_CHARGER_SALT'))
    if (!isSame(textOf(query, 'sign'), sign.digest('hex'))) return reply.code(401).send({})
    const chargers = findCarPark(numberOf(query, 'siteID'))?.chargers
    return { occupancy: chargers === undefined ? {} : { available: countFree(chargers) } }
  })

  const answerMember = (path: string, build: (member: Member) => object) =>
    app.post(addresses.PARKING_CONTACTLESS_URL + path, request => {
      if (!hasParkingSignature(request)) return refusal(refusals.badSignature, 'eng')
      const member = findSession(context.world, textOf(fieldsOf(request), 'memberToken'))
      return member ? build(member) : refusal(refusals.sessionOver, 'eng')
    })

  answerMember('/licensePlateList', ({ memberId }) => ({
    lpnList: carsOf(memberId).map(({ plate }) => ({ lpn: plate, validationSts: true })),
  }))

  answerMember('/parkingInfo', ({ memberId }) => ({
    status: 0,
    carList: carsOf(memberId).flatMap(({ plate, mallId }) =>
      mallId
        ? { lpn: plate, mallId, carParkId: mallId * 10 + 1, ...describeStay(plate, context.world) }
        : [],
    ),
  }))
}

function hasParkingSignature(request: FastifyRequest): boolean {
  const key = keyOf('PARKING_API_KEY')
  const signature = sha256(`${key}_${headerOf(request, 'x-cpms-timestamp')}`)
  return (
    isSame(headerOf(request, 'x-cpms-key'), key) &&
    isSame(headerOf(request, 'x-cpms-sign'), signature)
  )
}
