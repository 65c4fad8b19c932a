import type { FastifyRequest } from 'fastify'
import type { ServiceLanguage } from '../world/texts'
import { createWorld, moveOn, type World } from '../world/world'
import { CallLog } from './callLog'
import { Devices } from './devices'
import { PreparedAnswers } from './preparedAnswers'

type Asked = { language: ServiceLanguage; request: FastifyRequest }

/** The data that all services of a running stand-in share. */
export class Context {
  readonly calls = new CallLog()
  readonly answers = new PreparedAnswers()
  readonly devices = new Devices()
  #world = createWorld()

  constructor(private readonly publicUrl?: string) {}

  /** The current state of everything that calls can change; a reset replaces it. */
  get world(): World {
    moveOn(this.#world)
    return this.#world
  }

  reset(): void {
    this.#world = createWorld()
    this.calls.clear()
    this.answers.clear()
    this.devices.clear()
  }

  /**
   * The address under which this client has reached the stand-in, without a final "/". Phones use another
   * name for the machine than its own browser.
   */
  origin({ protocol, host }: FastifyRequest): string {
    return this.publicUrl ?? `${protocol}://${host}`
  }

  /** The address of a link in the sample world: "/..." is a page of the stand-in in one language. */
  addressOf(link: string, { language, request }: Asked): string {
    return link.startsWith('/') ? `${this.origin(request)}${link}?lang=${language}` : link
  }
}
