import type { FastifyInstance, FastifyRequest } from 'fastify'
import type { Member } from '../world/members'
import { isServiceLanguage, type ServiceLanguage } from '../world/texts'
import { fieldsOf, type Fields } from './bodies'
import { hasKey } from './checks'
import { isRefusal, refusal, refusals, success, type Envelope } from './replies'

/** A call to one of the services whose addresses name the language. */
export type Call = { fields: Fields; language: ServiceLanguage; request: FastifyRequest }

export type MemberCall = Call & { member: Member }

type Service = {
  base: string
  /** The settings that hold the keys which it takes. */
  keys: string[]
}

type Route = { Params: { language: string } }

/** Answers at the base, the language and the path with what is built, for callers who have a key. */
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

/** Puts what a service has to say into the envelope that most of them share. */
export function inEnvelope(answer: (call: Call) => unknown): (call: Call) => Envelope {
  return call => {
    const content = answer(call)
    return isRefusal(content) ? refusal(content, call.language) : success(content)
  }
}
