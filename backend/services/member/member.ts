/*
 * Puts the member service together: one MemberRoutes object is made for the app and handed to the
 * add functions, which register their own paths on it. State lives in the context, so the parts
 * meet only there and in the shared world data. Uploaded pictures are the exception and are served
 * directly by the app.
 */
import type { FastifyInstance } from 'fastify'
import type { Context } from '../../core/context'
import { addAccount } from './account'
import { addBrands } from './brands'
import { addCatalogue } from './catalogue'
import { addEvents } from './events'
import { addLists } from './lists'
import { addParkingGifts } from './parkingGifts'
import { addPointHistory } from './points'
import { addPreferences } from './preferences'
import { addPromotions } from './promotions'
import { addReceipts } from './receipts'
import { addRedemptionHistory } from './redemptionHistory'
import { addRedemptions } from './redemptions'
import { addRewards } from './rewards'
import { MemberRoutes } from './routes'

/** The member and rewards service of The Vantor. */
export function addMemberService(app: FastifyInstance, context: Context): void {
  const routes = new MemberRoutes(app, context)
  addAccount(routes, context)
  addLists(routes, context)
  addReceipts(routes, context)
  // Gets no context because its reply needs only the fixed gifts and the request.
  addParkingGifts(routes)
  addRewards(routes, context)
  addCatalogue(routes, context)
  addBrands(routes, context)
  addRedemptions(routes, context)
  addRedemptionHistory(routes, context)
  addPromotions(routes, context)
  addEvents(routes, context)
  addPointHistory(routes, context)
  addPreferences(routes)

  // Registered on the app itself, as it sends plain bytes with the picture's own type and has no
  // language in its path.
  app.get<{ Params: { id: string } }>('/member-uploads/:id', (request, reply) => {
    // The uploads are stored under their full path, so the prefix has to be added to the id again.
    const upload = context.world.uploads.get(`/member-uploads/${request.params.id}`)
    return upload ? reply.type(upload.mimetype).send(upload.bytes) : reply.callNotFound()
  })
}
