import { createAction, type Reducer, type UnknownAction } from '@reduxjs/toolkit'

/** Dispatched at every logout, for whatever reason. */
export const clearLoginData = createAction('LOGIN_DATA_CLEAR')

const lateActions = new WeakSet<UnknownAction>()

/** Marks an action that results from work begun before the logout. */
export function markAsLate(action: UnknownAction) {
  lateActions.add(action)
}

export const isLate = (action: UnknownAction) => lateActions.has(action)

/**
 * For a slice with a member's data: a logout empties it, and answers that come later do not fill it again:
 *
 *     reducers: { lockers: emptiedAtLogout(lockerReducer) }
 */
export const emptiedAtLogout =
  <State>(reducer: Reducer<State>): Reducer<State> =>
  (state, action) => {
    if (clearLoginData.match(action)) return reducer(undefined, action)
    return state !== undefined && isLate(action) ? state : reducer(state, action)
  }
