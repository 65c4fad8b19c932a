import type { LinkHandler } from '@/core/links/linkHandler'
import { NavigationService } from '@/core/navigation'
import { handleAdvertorialDeepLink } from './articles/articleLinks'

export const homeLinks: Record<string, LinkHandler> = {
  viphome: () => NavigationService.open('Home'),
  article: (path, context) => handleAdvertorialDeepLink(path, context),
  adcontent: (path, context) => handleAdvertorialDeepLink(path, context),
}
