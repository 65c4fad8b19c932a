import { createAction } from '@reduxjs/toolkit'
import type { Film } from './films'

/** The films of one cinema, asked for by the address of its listing. */
export const movieList = {
  request: createAction<string>('FETCH_MOVIES_LIST'),
  loaded: createAction<Film[] | null>('FETCH_MOVIES_LIST_SUCCESS'),
  failed: createAction<unknown>('FETCH_MOVIES_LIST_ERROR'),
}
