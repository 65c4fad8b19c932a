import { NavigationService } from '@/core/navigation'
import { pause } from '@/core/pause'
import { logFailure } from '@/core/reports/reportFailure'

/** What a link handler can ask of the component that received the link. */
export type LinkContext = {
  /** Covers the screen until the work has ended, successfully or not. */
  load: <Result>(work: () => Promise<Result>) => Promise<Result>
}

/** The result of a link: opens a page, or tells the shopper something. */
export type Finding = () => void

/** A handler that has to wait returns a finding or null, which is used if nothing else opens meanwhile. */
export type LinkHandler = (path: string, context: LinkContext) => void | Promise<Finding | null>

/** Waits a moment after something was stored, before it is looked up again. */
export const settle = (milliseconds = 100) => pause(milliseconds)

/** Opens the home page if the handler fails. */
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
