import type { FastifyInstance } from 'fastify'
import { randomUUID } from 'node:crypto'
import { addresses } from '../../addresses'
import { fieldsOf, textOf } from '../../core/bodies'
import { headerOf, isSame } from '../../core/checks'
import type { Context } from '../../core/context'
import { isRefusal } from '../../core/replies'
import { identify } from '../../core/sessions'
import { pickText } from '../../world/texts'

/** The key that the sample partner apps share. */
export const PARTNER_KEY = 'stand-in-partner-key'

/**
 * The single sign-on service: returns a session for a partner app, or a refusal with a text for the member.
 */
export function addSingleSignOn(app: FastifyInstance, context: Context): void {
  app.post(`${addresses.SSO_API_URL}v1/session`, request => {
    const isPartner = isSame(headerOf(request, 'x-api-key'), PARTNER_KEY)
    if (!isPartner || !/^TAPP[1-9]$/.test(headerOf(request, 'x-app-id'))) {
      return { statusCode: 403, message: 'This app is not a partner of The Vantor.' }
    }
    const member = identify(context.world, request)
    if (isRefusal(member)) return { statusCode: 401, message: pickText(member.text, 'eng') }
    if (textOf(fieldsOf(request), 'userToken') !== headerOf(request, 'x-api-token')) {
      return { statusCode: 400, message: 'The two member tokens differ.' }
    }
    const sessionToken = randomUUID()
    context.world.partnerSessions.set(sessionToken, member.memberId)
    return { memberId: member.memberId, sessionToken }
  })
}
