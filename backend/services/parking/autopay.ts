import type { FastifyInstance } from 'fastify'
import { addresses } from '../../addresses'
import { fieldsOf, numberOf, textOf, type Fields } from '../../core/bodies'
import type { Context } from '../../core/context'
import { debtOf } from '../../world/parkedCars'

const ON = 0
const OFF = 2
const results = { done: 1, unknownMember: 10, owes: 20 }

/** The service that collects parking fees automatically. */
export function addAutopay(app: FastifyInstance, context: Context): void {
  const answer = (path: string, build: (memId: string, fields: Fields) => object) =>
    app.post(addresses.AUTOPAY_API_URL + path, request => {
      const fields = fieldsOf(request)
      const memId = textOf(fields, 'memId')
      const isKnown = context.world.verifyTokens.get(textOf(fields, 'verifytoken')) === memId
      return isKnown ? build(memId, fields) : { result: results.unknownMember, memId }
    })

  const settingOf = (memId: string) => (context.world.withoutAutopay.has(memId) ? OFF : ON)

  answer('/AppUpdateStatus', (memId, fields) => {
    const { withoutAutopay } = context.world
    // Members with an unpaid fee can't change their setting.
    if (debtOf(memId, context.world) && 'Autopay' in fields) return { result: results.owes, memId }
    const setting = numberOf(fields, 'Autopay')
    if (setting === OFF) withoutAutopay.add(memId)
    else if (setting === ON) withoutAutopay.delete(memId)
    return { result: results.done, memId, FA: settingOf(memId) }
  })

  answer('/AppClearBadDebt', memId => ({
    result: debtOf(memId, context.world) ? results.owes : results.done,
    memId,
  }))

  answer('/AppCheckStatus', memId => {
    const debt = debtOf(memId, context.world)
    // All four flags together mean that a member with an unpaid fee is locked out.
    const flag = debt ? 1 : 0
    const flags = { FA: debt ? flag : settingOf(memId), FC: flag, FM: flag, PS: flag }
    const { amount = 0, ...record } = debt ?? {}
    const outstandingRecords = debt ? [record] : []
    return { result: results.done, memId, ...flags, outstandingAmt: amount, outstandingRecords }
  })
}
