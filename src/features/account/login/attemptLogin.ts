import { answered } from '@/core/runWorkers'
import { store } from '@/core/state'
import { completeLogin } from './completeLogin'
import { actionCreators, login, type LoginForm } from './loginActions'

/** Ends the waiting for the latest attempt, while that is under way. */
let abandon: (() => void) | undefined
/** Whether the service has agreed to it, and it is no further login of who was logged in before. */
let isNewMember = false

async function logIn(form: LoginForm) {
  isNewMember = false
  const answer = await answered(store.dispatch(actionCreators.login(form)))
  if (!login.loaded.match(answer)) return { answer }
  isNewMember = !store.getState().memberProfile.memberProfile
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

/** For whoever leaves during a login. Who was logged in before still is. */
export function stopLogin() {
  if (!abandon) return
  abandon()
  store.dispatch(isNewMember ? actionCreators.clearLoginData() : actionCreators.initFlagLogin())
}
