import type { FastifyReply, FastifyRequest } from 'fastify'
import { setTimeout as wait } from 'node:timers/promises'
import type { Fields } from './bodies'

type PreparedAnswer = {
  path: string
  method?: string
  status?: number
  body?: unknown
  delayMs: number
  /** The number of calls that still get it; 0 stands for all calls. */
  times: number
}

const LONGEST_DELAY_MS = 3_600_000

/** Answers that tests or developers have set, instead of the services' own. */
export class PreparedAnswers {
  private answers: PreparedAnswer[] = []

  /** Returns an error message, or null if the answer was added. */
  add(fields: Fields): string | null {
    const { path, method, status, delayMs = 0, times = 1 } = fields
    if (typeof path !== 'string' || path === '') return '"path" has to be a text'
    if (method !== undefined && typeof method !== 'string') return '"method" has to be a text'
    if (status !== undefined && !isStatus(status)) return '"status" has to be 0 or 200 to 599'
    if (!isCount(delayMs) || delayMs > LONGEST_DELAY_MS) {
      return `"delayMs" has to be a number of milliseconds up to ${LONGEST_DELAY_MS}`
    }
    if (!isCount(times)) return '"times" has to be a whole number, 0 for every call'
    const body = 'body' in fields ? { body: fields.body } : {}
    this.answers.push({ path, method: method?.toUpperCase(), status, ...body, delayMs, times })
    return null
  }

  clear(): void {
    this.answers = []
  }

  /** Sends the first answer that was set for this call, and returns whether there was one. */
  async give(request: FastifyRequest, reply: FastifyReply): Promise<boolean> {
    const answer = this.take(request)
    if (!answer) return false
    if (answer.delayMs > 0) await wait(answer.delayMs)
    if (answer.status === 0) {
      reply.hijack()
      request.raw.socket.destroy()
      return true
    }
    if (answer.status === undefined && !('body' in answer)) return false
    reply.code(answer.status ?? 200)
    if (typeof answer.body === 'string') await reply.send(answer.body)
    else
      await reply.type('application/json; charset=utf-8').send(JSON.stringify(answer.body ?? null))
    return true
  }

  private take({ method, host, url, protocol }: FastifyRequest): PreparedAnswer | undefined {
    const address = `${protocol}://${host}${url}`
    const index = this.answers.findIndex(
      answer => address.includes(answer.path) && (answer.method ?? method) === method,
    )
    const answer = this.answers[index]
    if (answer?.times === 1) this.answers.splice(index, 1)
    else if (answer && answer.times > 1) answer.times -= 1
    return answer
  }
}

function isStatus(value: unknown): value is number {
  return isCount(value) && (value === 0 || (value >= 200 && value < 600))
}

function isCount(value: unknown): value is number {
  return typeof value === 'number' && Number.isInteger(value) && value >= 0
}
