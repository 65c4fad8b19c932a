import type { FastifyInstance } from 'fastify'
import { addresses } from '../../addresses'
import { textOf } from '../../core/bodies'
import { isSame } from '../../core/checks'
import { keyOf } from '../../keys'
import { findMall } from '../../world/malls'
import { findFacilities } from '../../world/washrooms'

/** The washroom service, with maps of the facilities. */
export function addWashrooms(app: FastifyInstance): void {
  type Query = { Querystring: Record<string, unknown> }
  app.get<Query>(`${addresses.SMART_TOILET_API}index`, ({ query }, reply) => {
    if (!isSame(textOf(query, 'API_Key'), keyOf('SMART_TOILET_KEY'))) {
      return reply.code(401).send({ Message: 'The API key is wrong.' })
    }
    const group = findFacilities(textOf(query, 'GroupID'))
    return group ?? reply.code(404).send({ Message: 'There is no such group.' })
  })

  // Each mall has one map for all washrooms, and one for its counters.
  type Picture = { Params: { mallId: string; name: string } }
  const plan = `${addresses.VIP_QUEUING_API}facility_floorplan/:mallId/:name`
  app.get<Picture>(plan, ({ params }, reply) => {
    const mall = findMall(Number(params.mallId))
    if (!mall) return reply.callNotFound()
    const goal = params.name.includes('_concierge_') ? 'counter' : 'washroom'
    return reply.redirect(`/pictures/floors/${goal}-${mall.key}.jpg?w=1560`)
  })
}
