import { type LinkHandler, orHome } from '@/core/links/linkHandler'
import { NavigationService } from '@/core/navigation'
import { handleLoginRequire } from '@/core/session/loginCheck'
import { handleRedirectComment } from './commentForms'
import { handlePointConversion } from './pointConversion'

export const memberLinks: Record<string, LinkHandler> = {
  vip: path => handleLoginRequire('More', path),
  vippoint: () => handleLoginRequire('PointsBalance'),
  sidemenu: () => NavigationService.navigate('More'),
  setting: () => NavigationService.navigate('AppSettings'),
  pointconversion: handlePointConversion,
  feedbackmallr: orHome(path => handleRedirectComment(path, 'mall')),
  feedbackpointr: orHome(path => handleRedirectComment(path, 'programme')),
}
