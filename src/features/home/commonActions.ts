import { createAction } from '@reduxjs/toolkit'

/** What screens ask for. */
export const commonActions = {
  /** Opens links from now on, and the last one that has come before. */
  requestHandleDeeplink: createAction('SHOULD_HANDLE_DEEPLINK_REQUEST'),
  /** Lets links and tapped messages wait again. */
  holdDeeplinks: createAction('HOLD_DEEPLINKS'),
}
