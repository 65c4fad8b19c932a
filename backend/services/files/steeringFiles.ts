import type { FastifyInstance } from 'fastify'
import { addresses } from '../../addresses'
import type { Context } from '../../core/context'

const MAINTENANCE_CHECK = '/status/check'

/** The files with which the operators steer the app from outside. */
export function addSteeringFiles(app: FastifyInstance, context: Context): void {
  // No maintenance is due. The check answers while the services are up.
  app.get(addresses.MAINTENANCE_JSON_URL, request => {
    const origin = context.origin(request)
    return {
      maintenance: false,
      start: '',
      end: '',
      image: `${origin}/pictures/offers/rainy-days.jpg?w=780`,
      check_endpoint: origin + MAINTENANCE_CHECK,
    }
  })

  app.get(MAINTENANCE_CHECK, () => ({ up: true }))
}
