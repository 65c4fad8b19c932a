import { createAction } from '@reduxjs/toolkit'
import type { ZarvoJson } from './zarvoJsonService'

/** What screens ask for. */
export const zarvoJsonActions = {
  requestZarvoJson: createAction('ZARVO_JSON_REQUEST'),
}

/** What the workers answer. */
export const zarvoJsonAnswers = {
  zarvoJsonLoaded: createAction<{ zarvoJson: ZarvoJson }>('ZARVO_JSON_REQUEST_SUCCESS'),
  zarvoJsonFailed: createAction<{ error: unknown }>('ZARVO_JSON_REQUEST_ERROR'),
}
