import { createAction } from '@reduxjs/toolkit'

/** What screens ask for. */
export const commonActions = {
  requestHandleDeeplink: createAction('SHOULD_HANDLE_DEEPLINK_REQUEST'),
}
