import { type LinkHandler, orHome } from '@/core/links/linkHandler'
import { NavigationService } from '@/core/navigation'
import { findMemberPage } from '@/core/session/handleLoginRequire'
import { handleRedirectComment } from '@/features/settings/aboutUs/commentForms'
import { handlePointConversion } from '@/features/settings/clubPages'

export const memberLinks: Record<string, LinkHandler> = {
  vip: path => findMemberPage('More', undefined, path),
  vippoint: () => findMemberPage('PointsBalance'),
  sidemenu: () => NavigationService.open('More'),
  setting: () => NavigationService.open('AppSettings'),
  pointconversion: handlePointConversion,
  feedbackmallr: orHome((path, context) => handleRedirectComment(path, 'mall', context)),
  feedbackpointr: orHome((path, context) => handleRedirectComment(path, 'programme', context)),
}
