import { briefly } from '@/core/briefly'
import type { LinkContext } from '@/core/links/linkHandler'
import { segmentsOf } from '@/core/links/linkPath'
import { NavigationService } from '@/core/navigation'
import type { CampaignData } from '@/core/reports/analytics'
import { awaitSwitches } from '@/features/settings/switches/awaitSwitches'
import { getArticleAddress } from './articleAddress'

const LISTING = 'listing'

type Segment = string | number

function readSegments(path: string): [post: Segment, category: Segment] {
  const segments = segmentsOf(path)
  const [post = '', category = '0'] = segments
  // Articles go by numbers, lists by whatever the operators have named them.
  if (segments.includes(LISTING)) return [post, category]
  return [Number.parseInt(post, 10), Number.parseInt(category, 10)]
}

/** Opens an article, or the list of a category. */
export async function handleAdvertorialDeepLink(
  path: string,
  context: LinkContext,
  adobeDeeplinkData?: CampaignData,
) {
  const [post, catId] = readSegments(path)
  const postId = post && post !== LISTING ? post : undefined
  // An article can be read without them.
  await briefly(awaitSwitches(context))
  const isDeeplink = getArticleAddress({ postId, catId })
  const article = postId && { postId, catId: Number.isNaN(Number(catId)) ? '' : catId }
  const page = { isDeeplink, adobeDeeplinkData, ...article }
  return () => NavigationService.open('AdvertorialWebView', page)
}
