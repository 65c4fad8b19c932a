import type { LinkContext, LinkHandler } from '@/core/links/linkHandler'
import { findMemberPage } from '@/core/session/handleLoginRequire'
import { isProfileMissing } from '@/core/session/session'
import { requireMemberId } from '@/features/account/profile/requireMemberId'

async function openPointDollar(_path: string, { load }: LinkContext) {
  if ((await isProfileMissing()) && !(await load(requireMemberId))) return null
  return findMemberPage('CashDollar')
}

export const redemptionLinks: Record<string, LinkHandler> = { pointdollar: openPointDollar }
