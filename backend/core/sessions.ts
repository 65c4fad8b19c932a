import type { FastifyRequest } from 'fastify'
import { createHmac } from 'node:crypto'
import { keyOf } from '../keys'
import type { Member } from '../world/members'
import { findMember, type World } from '../world/world'
import { hasMemberSignature, headerOf, isSame } from './checks'
import { refusals, type Refusal } from './replies'

/**
 * A member token contains the member's id and the time of the login, and is signed with the service's key. So
 * logins stay valid after a restart of the stand-in, which is frequent during development.
 */
export function createSession({ memberId }: Member): string {
  const text = `${memberId}.${Date.now().toString(36)}`
  return `${text}.${seal(text)}`
}

/** The member of a token; null if it is invalid or has expired. */
export function findSession(world: World, token: string): Member | null {
  const [memberId = '', start = '', given = ''] = token.split('.')
  if (!isSame(given, seal(`${memberId}.${start}`))) return null
  const member = findMember(world, memberId)
  const isOpen = member && Date.now() < parseInt(start, 36) + member.account.sessionMs
  return isOpen ? member : null
}

/** The member who has signed this call, or the reason for a refusal. */
export function identify(world: World, request: FastifyRequest): Member | Refusal {
  if (!hasMemberSignature(request)) return refusals.badSignature
  return findSession(world, headerOf(request, 'x-api-token')) ?? refusals.sessionOver
}

function seal(text: string): string {
  return createHmac('sha256', keyOf('MEMBER_API_KEY')).update(text).digest('hex').slice(0, 32)
}
