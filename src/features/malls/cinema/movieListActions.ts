import { createAction } from '@reduxjs/toolkit'
import type { Film } from './films'

/** The films of one cinema, asked for by the address of its listing, without an alert where it is silent. */
export const movieList = {
  request: createAction('FETCH_MOVIES_LIST', (url: string, isSilent?: boolean) => ({
    payload: { url, isSilent },
  })),
  loaded: createAction<Film[]>('FETCH_MOVIES_LIST_SUCCESS'),
  failed: createAction<unknown>('FETCH_MOVIES_LIST_ERROR'),
}
