import type { FastifyInstance } from 'fastify'
import { addresses } from '../../addresses'
import type { Context } from '../../core/context'
import { addLanguageRoute, inEnvelope, type Call, type MemberCall } from '../../core/languageRoutes'
import { isRefusal } from '../../core/replies'
import { identify } from '../../core/sessions'

const service = { base: addresses.MEMBER_API_BASE_URL, keys: ['MEMBER_API_KEY'] }

/**
 * The two types of calls to the member service: open ones, which only need its key, and those signed with a
 * member's token. Each returns the `content` of the reply, or a refusal.
 */
export class MemberRoutes {
  constructor(
    private readonly app: FastifyInstance,
    private readonly context: Context,
  ) {}

  open(path: string, answer: (call: Call) => object | string | number | null): void {
    this.file(path, inEnvelope(answer))
  }

  /** Answers with the object itself, without the usual envelope. */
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
