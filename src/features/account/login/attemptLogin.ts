import { answered } from '@/core/runWorkers'
import { findLogin } from '@/core/session/session'
import { store } from '@/core/state'
import {
  actionCreators as memberProfileActions,
  requestMissingProfile,
} from '@/features/account/profile/memberProfileActions'
import { completeLogin } from './completeLogin'
import { actionCreators, login, type LoginForm } from './loginActions'

/** Ends the waiting for the latest attempt, while that is under way. */
let abandon: (() => void) | undefined
/** Whether the service has agreed to it. */
let isThrough = false

async function logIn(form: LoginForm) {
  isThrough = false
  const answer = await answered(store.dispatch(login.request(form)))
  if (!login.loaded.match(answer)) return { answer }
  isThrough = true
  const loginToken = answer.payload.content
  return { answer, loginToken, completed: await completeLogin(loginToken) }
}

/**
 * Logs in with what a form holds, and gathers what the app has to know of the member. Answers at once with
 * nothing, and logs nobody in, when `stopLogin` comes first.
 */
export async function attemptLogin(form: LoginForm) {
  let stop = () => {}
  const stopped = new Promise<undefined>(resolve => (stop = () => resolve(undefined)))
  abandon = stop
  try {
    return await Promise.race([logIn(form), stopped])
  } finally {
    if (abandon === stop) abandon = undefined
  }
}

/** For whoever leaves during a login. One that is through stays as it is. */
export function stopLogin() {
  if (!abandon) return
  abandon()
  if (!isThrough) return void store.dispatch(actionCreators.initFlagLogin())
  // The profile is on its way, or here, and with it what other pages show to members.
  store.dispatch(actionCreators.clearLoginData())
  store.dispatch(memberProfileActions.clearMemberProfile())
  // Who was to log in once more, for biometric login, still has the login of before.
  void findLogin().then(token => token && requestMissingProfile(token))
}
