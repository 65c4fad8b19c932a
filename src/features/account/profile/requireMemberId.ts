import type { MemberId } from '@/core/member/memberReplies'
import { NavigationService } from '@/core/navigation'
import { isRefusal } from '@/core/requests/refusalText'
import { store } from '@/core/state'
import { awaitMemberId } from './awaitMemberId'

/** For payments and for registering cards, which need an id. Leads guests to the login. */
export async function requireMemberId(): Promise<MemberId | undefined> {
  const memberId = await awaitMemberId()
  const { error } = store.getState().memberProfile
  // After a lost connection the login is still valid, and an alert has been shown already.
  const isOffline = Boolean(error) && !isRefusal(error)
  if (!memberId && !isOffline) NavigationService.navigate('LoginConfirm')
  return memberId
}
