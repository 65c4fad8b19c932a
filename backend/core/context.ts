import type { FastifyRequest } from 'fastify'
import type { ServiceLanguage } from '../world/texts'
import { createWorld, moveOn, type World } from '../world/world'
import { CallLog } from './callLog'
import { Devices } from './devices'
import { PreparedAnswers } from './preparedAnswers'

type Asked = { language: ServiceLanguage; request: FastifyRequest }

/** What the services of one running stand-in share. */
export class Context {
  readonly calls = new CallLog()
  readonly answers = new PreparedAnswers()
  readonly devices = new Devices()
  #world = createWorld()

  constructor(private readonly publicUrl?: string) {}

  /** Everything that calls can change, as it is by now; a reset puts a new one in its place. */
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
   * The address under which this client reached the stand-in, without a final "/": a phone knows the
   * machine by another name than its own browser does.
   */
  origin({ protocol, host }: FastifyRequest): string {
    return this.publicUrl ?? `${protocol}://${host}`
  }

  /** Where a link of the sample world leads: "/..." to a page of the stand-in, in one language. */
  addressOf(link: string, { language, request }: Asked): string {
    return link.startsWith('/') ? `${this.origin(request)}${link}?lang=${language}` : link
  }
}
