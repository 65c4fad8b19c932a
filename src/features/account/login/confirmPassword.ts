import type { MemberProfile } from '@/core/member/memberReplies'
import { memberService } from '@/core/member/memberService'
import { logFailure } from '@/core/reports/reportFailure'
import { getAlertText, getRefusalText } from '@/core/requests/refusalText'
import { requireConnection } from '@/core/requests/requireConnection'
import { findLogin, isStillLoggedIn } from '@/core/session/session'
import { store } from '@/core/state'
import { findMember } from '@/features/account/profile/findMember'
import { keepLogin } from './keepLogin'
import { login } from './loginActions'

type Confirmation =
  | { loginToken: string; member: MemberProfile }
  /** Without a text if an alert has been shown already. */
  | { refusalText?: string }

/** Checks the current member's password by a login, whose new token replaces the old one. */
export async function confirmPassword(password: string): Promise<Confirmation> {
  if (!(await requireConnection())) return {}
  const earlierToken = await findLogin()
  const member = earlierToken ? await findMember(earlierToken) : undefined
  if (!member) return { refusalText: getAlertText(store.getState().memberProfile.error) }
  try {
    const reply = await memberService.login(member.phonePrefix, member.phone, password)
    if (reply.status !== 'S000') return { refusalText: getRefusalText(reply) }
    // A member who has logged out meanwhile stays logged out.
    if (!(await isStillLoggedIn(earlierToken))) return {}
    store.dispatch(login.loaded(reply))
    await keepLogin(reply.content)
    return { loginToken: reply.content, member }
  } catch (error) {
    logFailure('A password was not confirmed')(error)
    return {}
  }
}
