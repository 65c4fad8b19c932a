import { type LinkContext, type LinkHandler, orHome, settle } from '@/core/links/linkHandler'
import { NavigationService } from '@/core/navigation'
import { findMemberPage } from '@/core/session/handleLoginRequire'
import { isProfileMissing } from '@/core/session/session'
import { requireMemberId } from '@/features/account/profile/requireMemberId'
import { handleRedirectComment } from '@/features/settings/aboutUs/commentForms'
import { createConversionPage } from '@/features/settings/clubPages'
import { awaitSwitches } from '@/features/settings/switches/awaitSwitches'

/** Opens the page where members convert points. */
async function handlePointConversion(_path: string, context: LinkContext) {
  const switches = await awaitSwitches(context)
  if (!switches) return null
  if ((await isProfileMissing()) && !(await context.load(requireMemberId))) return null
  await settle()
  const landingPage = switches.member_landing_url ?? ''
  return findMemberPage('Browser', () => createConversionPage(landingPage))
}

export const memberLinks: Record<string, LinkHandler> = {
  vip: path => findMemberPage('More', undefined, path),
  vippoint: () => findMemberPage('PointsBalance'),
  sidemenu: () => NavigationService.open('More'),
  setting: () => NavigationService.open('AppSettings'),
  pointconversion: handlePointConversion,
  feedbackmallr: orHome((path, context) => handleRedirectComment(path, 'mall', context)),
  feedbackpointr: orHome((path, context) => handleRedirectComment(path, 'programme', context)),
}
