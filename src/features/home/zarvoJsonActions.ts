import { createAction } from '@reduxjs/toolkit'
import type { ZarvoJson } from './zarvoJsonService'

export const zarvoJsonActions = {
  requestZarvoJson: createAction('ZARVO_JSON_REQUEST'),
}

export const zarvoJsonAnswers = {
  zarvoJsonLoaded: createAction<{ zarvoJson: ZarvoJson }>('ZARVO_JSON_REQUEST_SUCCESS'),
  zarvoJsonFailed: createAction<{ error: unknown }>('ZARVO_JSON_REQUEST_ERROR'),
}
