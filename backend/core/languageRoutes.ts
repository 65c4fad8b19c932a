import type { FastifyInstance, FastifyRequest } from 'fastify'
import type { Member } from '../world/members'
import { isServiceLanguage, type ServiceLanguage } from '../world/texts'
import { fieldsOf, type Fields } from './bodies'
import { hasKey } from './checks'
import { isRefusal, refusal, refusals, success, type Envelope } from './replies'

/** A call to a service with the language in its address. */
export type Call = { fields: Fields; language: ServiceLanguage; request: FastifyRequest }

export type MemberCall = Call & { member: Member }

type Service = {
  base: string
  /** The names of the settings with the accepted keys. */
  keys: string[]
}

type Route = { Params: { language: string } }

/** Answers requests to this path in all languages, if they contain a valid key. */
export function addLanguageRoute(
  app: FastifyInstance,
  { base, keys }: Service,
  path: string,
  build: (call: Call) => object,
): void {
  app.post<Route>(`${base}/:language${path}`, request => {
    const { language } = request.params
    if (!isServiceLanguage(language)) return refusal(refusals.notFound, 'eng')
    if (!keys.some(key => hasKey(request, key))) return refusal(refusals.badKey, language)
    return build({ fields: fieldsOf(request), language, request })
  })
}

/** Puts the answer of a service into the common envelope. */
export function inEnvelope(answer: (call: Call) => unknown): (call: Call) => Envelope {
  return call => {
    const content = answer(call)
    return isRefusal(content) ? refusal(content, call.language) : success(content)
  }
}
