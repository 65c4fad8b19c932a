import type { FastifyInstance } from 'fastify'
import { randomUUID } from 'node:crypto'
import { addresses } from '../../addresses'
import { fieldsOf, textOf } from '../../core/bodies'
import type { Context } from '../../core/context'
import { refusal, refusals } from '../../core/replies'
import { findMember } from '../../world/world'
import { addListings } from './listings'

/** The mall-content service. Its replies have no envelope, and only refusals have a status. */
export function addHomeFresh(app: FastifyInstance, context: Context): void {
  const base = addresses.HOME_FRESH_URL
  addListings(app, context)

  app.post(`${base}/login`, request => {
    const member = findMember(context.world, textOf(fieldsOf(request), 'vid'))
    if (!member) return refusal(refusals.notFound, 'eng')
    const verifytoken = randomUUID()
    context.world.verifyTokens.set(verifytoken, member.memberId)
    return { verifytoken }
  })

  app.post(`${base}/logout`, request => {
    const fields = fieldsOf(request)
    const token = textOf(fields, 'verifytoken')
    const isOwn = context.world.verifyTokens.get(token) === textOf(fields, 'vid')
    if (!isOwn || token === '') return refusal(refusals.notFound, 'eng')
    context.world.verifyTokens.delete(token)
    return { result: true }
  })
}
