import type { ActionReducerMapBuilder, PayloadAction, UnknownAction } from '@reduxjs/toolkit'
import type { Creator } from './workers'

export type Family<Result> = {
  request: Creator<UnknownAction>
  loaded: Creator<UnknownAction & { payload: Result }>
  failed: Creator<UnknownAction & { payload: unknown }>
}

/** One field holds what has come; where there are several, the answer names those that it fills. */
type Result<State, Fields> = Fields extends keyof State ? State[Fields] : Partial<State>

type Options<State> = {
  /** When the earlier result stays. By default the next request empties its field, and so does a failure. */
  keeps?: 'whileLoading' | 'whenFailed' | 'always'
  /** Whether the last error outlives the next request, or even the next success. */
  keepsError?: 'whileLoading' | 'always'
  /** The names of these two fields, where each request of the slice has its own. */
  isLoading?: keyof State
  error?: keyof State
}

/**
 * The cases of a slice that holds what a request brings, beside `isLoading` and `error`. The slice's other
 * fields stay as they are.
 */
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
