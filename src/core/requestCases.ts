import type { ActionReducerMapBuilder, PayloadAction, UnknownAction } from '@reduxjs/toolkit'
import type { Creator } from './workers'

type Loading = { isLoading: boolean; error: unknown }

type Family<Result> = {
  request: { type: string }
  loaded: Creator<UnknownAction & { payload: Result }>
  failed: Creator<UnknownAction & { payload: unknown }>
}

type Options = {
  /** How long the earlier result stays. By default the next request drops it. */
  keeps?: 'whileLoading' | 'whenFailed'
}

/**
 * The cases of a slice that holds in one field what a request brings, beside `isLoading` and `error`.
 * The slice's other fields stay as they are.
 */
export function addRequestCases<State extends Loading, Field extends keyof State>(
  builder: ActionReducerMapBuilder<State>,
  { request, loaded, failed }: Family<State[Field]>,
  field: Field,
  initialState: State,
  { keeps }: Options = {},
) {
  const nothing = { [field]: initialState[field] }
  const addCase = (type: string, change: (payload: unknown) => object) =>
    builder.addCase(type, (state, { payload }: PayloadAction<unknown>) => {
      Object.assign(state, { isLoading: false, error: null }, change(payload))
    })
  addCase(request.type, () => ({ ...(!keeps && nothing), isLoading: true }))
  addCase(loaded.type, payload => ({ [field]: payload }))
  addCase(failed.type, error => ({ ...(keeps !== 'whenFailed' && nothing), error }))
}
