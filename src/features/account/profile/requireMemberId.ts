import type { MemberId } from '@/core/member/memberReplies'
import { NavigationService } from '@/core/navigation'
import { isRefusal } from '@/core/requests/refusalText'
import { store } from '@/core/state'
import { awaitMemberId } from './awaitMemberId'

/** Who pays or leaves a card. Without an id nothing may go on: guests are led to log in. */
export async function requireMemberId(): Promise<MemberId | undefined> {
  const memberId = await awaitMemberId()
  const { error } = store.getState().memberProfile
  // A lost line is no reason to log anybody out, and the request's own alert has told of it.
  const isOffline = Boolean(error) && !isRefusal(error)
  if (!memberId && !isOffline) NavigationService.navigate('LoginConfirm')
  return memberId
}
