import type { FastifyInstance } from 'fastify'
import { addresses } from '../../addresses'
import { hasKey } from '../../core/checks'
import { refusal, refusals, success } from '../../core/replies'
import { malls } from '../../world/malls'
import { numberedNames, type ServiceLanguage } from '../../world/texts'

type Params = { Params: { language: ServiceLanguage } }

export function addMemberService(app: FastifyInstance): void {
  const base = `${addresses.MEMBER_API_BASE_URL}/:language`

  app.post<Params>(`${base}/mall/list`, request => {
    if (!hasKey(request, 'MEMBER_API_KEY')) return refusal(refusals.badKey, request.params.language)
    const participating = malls.filter(mall => mall.participates)
    const mallList = participating.map(({ id, name }) => ({ mallId: id, ...numberedNames(name) }))
    return success({ mallList })
  })
}
