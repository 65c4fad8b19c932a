import { createAction } from '@reduxjs/toolkit'
import type { Film } from './films'

/** The films of one cinema, by the address of its list. A silent request shows no alert. */
export const movieList = {
  request: createAction('FETCH_MOVIES_LIST', (url: string, isSilent?: boolean) => ({
    payload: { url, isSilent },
  })),
  loaded: createAction<Film[]>('FETCH_MOVIES_LIST_SUCCESS'),
  failed: createAction<unknown>('FETCH_MOVIES_LIST_ERROR'),
}
