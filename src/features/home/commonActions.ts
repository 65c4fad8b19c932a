import { createAction } from '@reduxjs/toolkit'

export const commonActions = {
  requestHandleDeeplink: createAction('SHOULD_HANDLE_DEEPLINK_REQUEST'),
}
