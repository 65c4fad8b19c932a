import type { FastifyInstance } from 'fastify'
import { addresses } from '../../addresses'
import { fieldsOf, textOf } from '../../core/bodies'
import type { Context } from '../../core/context'
import { debtOf } from '../../world/parking'

const results = { done: 1, unknownMember: 10 }

/** The service that collects the parking fees of its members by itself. */
export function addAutopay(app: FastifyInstance, context: Context): void {
  app.post(`${addresses.AUTOPAY_API_URL}/AppCheckStatus`, request => {
    const fields = fieldsOf(request)
    const memId = textOf(fields, 'memId')
    const isKnown = context.world.verifyTokens.get(textOf(fields, 'verifytoken')) === memId
    if (!isKnown) return { result: results.unknownMember, memId }
    const debt = debtOf(memId, context.world)
    // A member who owes a fee is locked out, which all four say together.
    const flag = debt ? 1 : 0
    const flags = { FA: flag, FC: flag, FM: flag, PS: flag }
    const { amount = 0, ...record } = debt ?? {}
    const outstandingRecords = debt ? [record] : []
    return { result: results.done, memId, ...flags, outstandingAmt: amount, outstandingRecords }
  })
}
