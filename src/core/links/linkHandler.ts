import { NavigationService } from '@/core/navigation'
import { pause } from '@/core/pause'
import { logFailure } from '@/core/reports/reportFailure'

/** What the handler of a host can ask of the component that received the link. */
export type LinkContext = {
  /** Covers the screen until the work has ended, whichever way it ends. */
  load: <Result>(work: () => Promise<Result>) => Promise<Result>
  /** Waits until the member's profile has arrived. */
  awaitProfile: () => Promise<void>
}

/** What a link has found: a page to open, or something to tell the shopper. */
export type Finding = () => void

/**
 * Opens what a link names. A handler that has to wait answers with its finding instead, or with null:
 * it only counts if the link is still wanted by then.
 */
export type LinkHandler = (path: string, context: LinkContext) => void | Promise<Finding | null>

/** Lets what has just been stored settle before it is looked up again. */
export const settle = (milliseconds = 100) => pause(milliseconds)

/** Leads home where the handler fails. */
export const orHome =
  (handler: LinkHandler): LinkHandler =>
  async (path, context) => {
    try {
      return (await handler(path, context)) ?? null
    } catch (error) {
      logFailure('A link was not opened')(error)
      return () => NavigationService.open('Home')
    }
  }
