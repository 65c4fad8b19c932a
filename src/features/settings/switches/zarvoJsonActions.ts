import { createAction } from '@reduxjs/toolkit'
import type { ZarvoJson } from './zarvoJsonService'

export const zarvoJson = {
  request: createAction('ZARVO_JSON_REQUEST'),
  loaded: createAction<ZarvoJson>('ZARVO_JSON_REQUEST_SUCCESS'),
  failed: createAction<unknown>('ZARVO_JSON_REQUEST_ERROR'),
}

export const zarvoJsonActions = { requestZarvoJson: zarvoJson.request }
