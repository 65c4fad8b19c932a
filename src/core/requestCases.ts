import type { ActionReducerMapBuilder, PayloadAction, UnknownAction } from '@reduxjs/toolkit'
import type { Creator } from './workers'

export type Family<Result> = {
  request: Creator<UnknownAction>
  loaded: Creator<UnknownAction & { payload: Result }>
  failed: Creator<UnknownAction & { payload: unknown }>
}

/** If a request fills one field, the answer is its new value; if several, an object with them. */
type Result<State, Fields> = Fields extends keyof State ? State[Fields] : Partial<State>

type Options<State> = {
  /** When the earlier result is kept. By default a new request empties its field, and so does a failure. */
  keeps?: 'whileLoading' | 'whenFailed' | 'always'
  /** Whether the last error is kept during the next request, or even after the next success. */
  keepsError?: 'whileLoading' | 'always'
  /** The names of these two fields, for a slice with several requests. */
  isLoading?: keyof State
  error?: keyof State
}

/** Cases for the result of a request, `isLoading` and `error`. Other fields of the slice are not touched. */
export function addRequestCases<
  State extends object,
  Fields extends keyof State | readonly (keyof State)[],
>(
  builder: ActionReducerMapBuilder<State>,
  { request, loaded, failed }: Family<Result<State, Fields>>,
  fields: Fields,
  initialState: State,
  { keeps, keepsError, ...names }: Options<State> = {},
) {
  const { isLoading = 'isLoading', error = 'error' } = names
  const emptied = [fields].flat() as (keyof State)[]
  const nothing = Object.fromEntries(emptied.map(field => [field, initialState[field]]))
  const addCase = (type: string, change: (payload: unknown) => object) =>
    builder.addCase(
      type,
      (state, { payload }: PayloadAction<unknown>) =>
        void Object.assign(state, { [isLoading]: false }, change(payload)),
    )
  const staysWhileLoading = keeps === 'whileLoading' || keeps === 'always'
  const staysWhenFailed = keeps === 'whenFailed' || keeps === 'always'
  addCase(request.type, () => ({
    ...(!staysWhileLoading && nothing),
    ...(!keepsError && { [error]: null }),
    [isLoading]: true,
  }))
  addCase(loaded.type, payload => ({
    ...(Array.isArray(fields) ? (payload as object) : { [fields as string]: payload }),
    ...(keepsError !== 'always' && { [error]: null }),
  }))
  addCase(failed.type, failure => ({
    ...(!staysWhenFailed && nothing),
    [error]: failure,
  }))
}
