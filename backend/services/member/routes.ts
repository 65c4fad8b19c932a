import type { FastifyInstance } from 'fastify'
import { addresses } from '../../addresses'
import type { Context } from '../../core/context'
import { addLanguageRoute, inEnvelope, type Call, type MemberCall } from '../../core/languageRoutes'
import { isRefusal } from '../../core/replies'
import { identify } from '../../core/sessions'

const service = { base: addresses.MEMBER_API_BASE_URL, keys: ['MEMBER_API_KEY'] }

/**
 * The two kinds of calls that the member service takes: open ones, which only need its key, and
 * those that a member's token signs. Each answers with what goes into `content`, or with a refusal.
 */
export class MemberRoutes {
  constructor(
    private readonly app: FastifyInstance,
    private readonly context: Context,
  ) {}

  open(path: string, answer: (call: Call) => object | string | number | null): void {
    this.file(path, inEnvelope(answer))
  }

  /** Answers with the record itself, without the usual envelope. */
  file(path: string, build: (call: Call) => object): void {
    addLanguageRoute(this.app, service, path, build)
  }

  signed(path: string, answer: (call: MemberCall) => object | string | number | null): void {
    this.open(path, call => {
      const member = identify(this.context.world, call.request)
      return isRefusal(member) ? member : answer({ ...call, member })
    })
  }
}
