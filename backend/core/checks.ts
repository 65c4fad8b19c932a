import type { FastifyRequest } from 'fastify'
import { createHash, timingSafeEqual } from 'node:crypto'
import { keyOf } from '../keys'

export function headerOf({ headers }: Pick<FastifyRequest, 'headers'>, name: string): string {
  const value = headers[name]
  return typeof value === 'string' ? value : ''
}

export function hasKey(request: Pick<FastifyRequest, 'headers'>, key: string): boolean {
  return isSame(headerOf(request, 'x-api-key'), keyOf(key))
}

/**
 * Whether the member's signature is valid. It is always made with the member service's key, whatever other
 * key is sent.
 */
export function hasMemberSignature(request: Pick<FastifyRequest, 'headers'>): boolean {
  const time = headerOf(request, 'x-timestamp')
  const text = [keyOf('MEMBER_API_KEY'), time, headerOf(request, 'x-api-token')].join(':')
  return /^\d{13}$/.test(time) && isSame(headerOf(request, 'x-api-sign'), sha256(text))
}

export function sha256(text: string): string {
  return createHash('sha256').update(text, 'utf8').digest('hex')
}

export function isSame(given: string, expected: string): boolean {
  const [left, right] = [Buffer.from(given), Buffer.from(expected)]
  return left.length === right.length && timingSafeEqual(left, right)
}
