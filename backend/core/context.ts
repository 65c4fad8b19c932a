import type { FastifyRequest } from 'fastify'
import { createWorld, type World } from '../world/world'
import { CallLog } from './callLog'
import { Devices } from './devices'
import { PreparedAnswers } from './preparedAnswers'

/** What the services of one running stand-in share. */
export class Context {
  readonly calls = new CallLog()
  readonly answers = new PreparedAnswers()
  readonly devices = new Devices()
  /** Everything that calls can change; a reset puts a new one in its place. */
  world: World = createWorld()

  constructor(private readonly publicUrl?: string) {}

  reset(): void {
    this.world = createWorld()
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
}
