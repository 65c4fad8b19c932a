import { CommonActions, type NavigationState } from '@react-navigation/native'
import { NavigationService } from '@/core/navigation'
import { store } from '@/core/state'
import { localLogout } from './localLogout'
import type { LoginForm } from './loginActions'
import { logOutOfPush } from './logOut'

/** The pages on which somebody logs in: the one that does it now leads on from there. */
const forms = ['Login', 'BiometricLogin', 'LoginConfirm', 'SSOLogin']

/** Whether the member of the moment logs in once more, for biometric login or a partner's app. */
export function isOwnLogin({ phonePrefix, phone }: LoginForm): boolean {
  const member = store.getState().memberProfile.memberProfile?.content
  return member?.phone === phone && member.phonePrefix === phonePrefix
}

/** Leaves of each tab its first page, and the forms. */
function closePages() {
  const navigator = NavigationService.getNavigator()
  const root = navigator?.getRootState?.()?.routes.find(({ name }) => name === 'RootStack')
  for (const tab of root?.state?.routes ?? []) {
    const stack = tab.state as NavigationState | undefined
    if (!stack) continue
    const routes = stack.routes.filter(({ name }, place) => place === 0 || forms.includes(name))
    if (routes.length === stack.routes.length) continue
    const state = { ...stack, routes, index: routes.length - 1 }
    navigator?.dispatch({ ...CommonActions.reset(state), target: stack.key })
  }
}

/**
 * Whoever logs in finds nothing of members who were here before: neither of one who is still logged in, whose
 * pages may be open, nor of one whose login has ended with the app.
 */
export async function endFormerLogin(loginToken: string | null) {
  if (loginToken) {
    logOutOfPush(loginToken)
    closePages()
  }
  await localLogout()
}
