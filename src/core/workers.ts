import type { ActionCreatorWithPayload, UnknownAction } from '@reduxjs/toolkit'
import type { AppDispatch, AppState } from './state'

export type WorkerApi = { dispatch: AppDispatch; getState: () => AppState }

export type Worker = {
  type: string
  run: (action: UnknownAction, api: WorkerApi) => Promise<void> | void
}

type Creator<Action extends UnknownAction> = {
  type: string
  match: (action: unknown) => action is Action
}

/**
 * Ties an action to the function that does its work. Every dispatched action starts a run of its
 * own; a newer one cancels nothing.
 */
export function worker<Action extends UnknownAction>(
  creator: Creator<Action>,
  run: (action: Action, api: WorkerApi) => Promise<void> | void,
): Worker {
  return {
    type: creator.type,
    run: (action, api) => (creator.match(action) ? run(action, api) : undefined),
  }
}

type Reply = { status?: unknown }

/**
 * The worker that most requests need: call the service, answer "S000" with `success` and anything
 * else, a thrown error included, with `failure`. Write a worker out where it does more.
 */
export function requestWorker<Action extends UnknownAction, Answer extends Reply>(
  request: Creator<Action>,
  call: (action: Action, api: WorkerApi) => Promise<Answer>,
  success: ActionCreatorWithPayload<Answer>,
  failure: ActionCreatorWithPayload<unknown>,
): Worker {
  return worker(request, async (action, api) => {
    try {
      const reply = await call(action, api)
      api.dispatch(reply.status === 'S000' ? success(reply) : failure(reply))
    } catch (error) {
      api.dispatch(failure(error))
    }
  })
}
