import { NavigationService } from '@/core/navigation'
import { pause } from '@/core/pause'
import { logFailure } from '@/core/reports/reportFailure'

/** What the handler of a host can ask of the component that received the link. */
export type LinkContext = {
  /** Covers the screen until the work has ended, whichever way it ends. */
  load: <Result>(work: () => Promise<Result>) => Promise<Result>
  /** Has the same link handled once more, when the member's profile has arrived. */
  awaitProfile: () => void
}

export type LinkHandler = (path: string, context: LinkContext) => void | Promise<void>

/** Lets what has just been stored settle before it is looked up again. */
export const settle = (milliseconds = 100) => pause(milliseconds)

/** Leads home where the handler fails. */
export const orHome =
  (handler: LinkHandler): LinkHandler =>
  async (path, context) => {
    try {
      await handler(path, context)
    } catch (error) {
      logFailure('A link was not opened')(error)
      NavigationService.open('Home')
    }
  }
