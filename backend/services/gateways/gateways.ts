import type { FastifyInstance } from 'fastify'
import { addresses } from '../../addresses'
import { hasKey } from '../../core/checks'
import type { Context } from '../../core/context'
import { isRefusal, refusal, refusals, success } from '../../core/replies'
import { identify } from '../../core/sessions'
import { addFeatureCategories } from './featureCategories'

export function addGateways(app: FastifyInstance, context: Context): void {
  addFeatureCategories(app, context)

  // The second gateway returns the member's profile. The request contains no language.
  app.post(`${addresses.AWS_API_GATEWAY}member/memberProfile`, request => {
    if (!hasKey(request, 'MEMBER_API_KEY')) return refusal(refusals.badKey, 'eng')
    const member = identify(context.world, request)
    if (isRefusal(member)) return refusal(member, 'eng')
    const { account: _account, ...profile } = member
    return success(profile)
  })
}
