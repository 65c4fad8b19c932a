import type { MemberId } from '@/core/member/memberReplies'
import { NavigationService } from '@/core/navigation'
import { findLogin } from '@/core/session/session'
import { requireMemberId } from '@/features/account/profile/requireMemberId'

/** The member's login; guests are led to the login page. */
export async function requireToken(): Promise<string | null> {
  const token = await findLogin()
  if (!token) NavigationService.open('LoginConfirm')
  return token
}

export type ParkingMember = { token: string; memberId: MemberId }

export async function requireMember(): Promise<ParkingMember | undefined> {
  const token = await requireToken()
  const memberId = token ? await requireMemberId() : undefined
  return token && memberId ? { token, memberId } : undefined
}
