import { createAction } from '@reduxjs/toolkit'
import type { Story } from './advertorialService'

const loaded = createAction<Story[]>('ADVERTORIAL_REQUEST_SUCCESS')

/** The stories of the older feed. They look like those of the newer one. */
export const advertorial = {
  request: createAction('ADVERTORIAL_REQUEST'),
  loaded,
  failed: createAction<unknown>('ADVERTORIAL_REQUEST_ERROR'),
}

export const qvAdvertorial = {
  request: createAction('QV_ADVERTORIAL_REQUEST'),
  loaded,
  failed: createAction<unknown>('QV_ADVERTORIAL_REQUEST_ERROR'),
}

export const actionCreators = {
  fetchAdvertorialActon: advertorial.request,
  fetchQVAdvertorialAction: qvAdvertorial.request,
}
