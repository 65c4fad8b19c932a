import type { FastifyRequest } from 'fastify'
import { isFile } from './bodies'

type Call = {
  at: string
  method: string
  url: string
  headers: FastifyRequest['headers']
  body: unknown
}

/** Enough for more than a day of work; the oldest calls are removed first. */
const MOST_CALLS = 5000

/** The calls that the services received, oldest first. */
export class CallLog {
  private calls: Call[] = []
  private readonly open = new WeakMap<FastifyRequest, Call>()

  /** Adds a call when it arrives, so that the list has the order of arrival and not of the answers. */
  arrive(request: FastifyRequest): void {
    const { method, url, headers } = request
    const call = { at: new Date().toISOString(), method, url, headers, body: null }
    this.open.set(request, call)
    this.calls.push(call)
    if (this.calls.length > MOST_CALLS) this.calls.shift()
  }

  addBody(request: FastifyRequest): void {
    const call = this.open.get(request)
    if (call) call.body = describe(request.body)
  }

  list(): Call[] {
    return this.calls
  }

  clear(): void {
    this.calls = []
  }
}

/** Uploaded files are listed by name, type and size, because their content is too large. */
function describe(body: unknown): unknown {
  if (body === undefined) return null
  if (typeof body !== 'object' || body === null || Array.isArray(body)) return body
  const entries = Object.entries(body).map(([name, value]: [string, unknown]) => {
    if (!isFile(value)) return [name, value]
    return [name, { filename: value.filename, mimetype: value.mimetype, size: value.bytes.length }]
  })
  return Object.fromEntries(entries) as unknown
}
