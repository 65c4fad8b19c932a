import type { FastifyInstance, FastifyRequest } from 'fastify'
import { addresses } from '../../addresses'
import { fieldsOf, type Fields } from '../../core/bodies'
import { hasKey } from '../../core/checks'
import type { Context } from '../../core/context'
import { isRefusal, refusal, refusals, success } from '../../core/replies'
import { identify } from '../../core/sessions'
import type { Member } from '../../world/members'
import { isServiceLanguage, type ServiceLanguage } from '../../world/texts'

export type Call = { fields: Fields; language: ServiceLanguage; request: FastifyRequest }

export type MemberCall = Call & { member: Member }

type Route = { Params: { language: string } }

/**
 * The two kinds of calls that the member service takes: open ones, which only need its key, and
 * those that a member's token signs. Each answers with what goes into `content`, or with a refusal.
 */
export class MemberRoutes {
  constructor(
    private readonly app: FastifyInstance,
    private readonly context: Context,
  ) {}

  open(path: string, answer: (call: Call) => object | string | null): void {
    this.file(path, call => {
      const content = answer(call)
      return isRefusal(content) ? refusal(content, call.language) : success(content)
    })
  }

  /** Answers with the record itself, without the usual envelope. */
  file(path: string, build: (call: Call) => object): void {
    this.app.post<Route>(addresses.MEMBER_API_BASE_URL + '/:language' + path, request => {
      const { language } = request.params
      if (!isServiceLanguage(language)) return refusal(refusals.notFound, 'eng')
      if (!hasKey(request, 'MEMBER_API_KEY')) return refusal(refusals.badKey, language)
      return build({ fields: fieldsOf(request), language, request })
    })
  }

  signed(path: string, answer: (call: MemberCall) => object | string | null): void {
    this.open(path, call => {
      const member = identify(this.context.world, call.request)
      return isRefusal(member) ? member : answer({ ...call, member })
    })
  }
}
