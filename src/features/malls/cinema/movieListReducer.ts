import { createReducer } from '@reduxjs/toolkit'
import type { Film } from './films'
import { movieList } from './movieListActions'

type MovieListState = {
  /** The address of the list from which the films are, or are being loaded. */
  url: string | null
  movies: Film[] | null
  isLoading: boolean
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    movieList: MovieListState
  }
}

const initialState: MovieListState = { url: null, movies: null, isLoading: false, error: null }

/** Holds the films of one cinema at a time. They stay while the same list is loaded again. */
export const movieListReducer = createReducer(initialState, builder => {
  builder
    .addCase(movieList.request, ({ url, movies }, { payload }) => ({
      url: payload.url,
      movies: payload.url === url ? movies : null,
      isLoading: true,
      error: null,
    }))
    .addCase(movieList.loaded, (state, { payload }) => ({
      ...state,
      movies: payload,
      isLoading: false,
    }))
    .addCase(movieList.failed, (state, { payload }) => ({
      ...state,
      error: payload,
      isLoading: false,
    }))
})
