import type { LinkContext, LinkHandler } from '@/core/links/linkHandler'
import { findMemberPage } from '@/core/session/handleLoginRequire'
import { isProfileMissing } from '@/core/session/session'

async function openPointDollar(_path: string, { awaitProfile }: LinkContext) {
  if (await isProfileMissing()) await awaitProfile()
  return findMemberPage('CashDollar')
}

export const redemptionLinks: Record<string, LinkHandler> = { pointdollar: openPointDollar }
