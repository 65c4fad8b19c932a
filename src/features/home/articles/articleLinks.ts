/*
 * Turns an article link into a function that opens the article page. The path is read first, then
 * the switches are requested if the store has none, and only then is the address built, because it
 * depends on them. Navigation is left to whoever calls the returned function.
 */
import { briefly } from '@/core/briefly'
import type { LinkContext } from '@/core/links/linkHandler'
import { segmentsOf } from '@/core/links/linkPath'
import { NavigationService } from '@/core/navigation'
import type { CampaignData } from '@/core/reports/analytics'
import { answered } from '@/core/runWorkers'
import { store } from '@/core/state'
import { zarvoJsonActions } from '@/features/settings/switches/zarvoJsonActions'
import { getArticleAddress } from './articleAddress'

const LISTING = 'listing'

type Segment = string | number

/**
 * "/12/3" gives 12 and 3, and "/12" gives 12 and 0, as a missing category counts as "0".
 */
function readSegments(path: string): [post: Segment, category: Segment] {
  const segments = segmentsOf(path)
  const [post = '', category = '0'] = segments
  // Articles have numbers as ids, lists any text from the operators.
  if (segments.includes(LISTING)) return [post, category]
  return [Number.parseInt(post, 10), Number.parseInt(category, 10)]
}

export async function handleAdvertorialDeepLink(
  path: string,
  { load }: LinkContext,
  adobeDeeplinkData?: CampaignData,
) {
  const [post, catId] = readSegments(path)
  // An empty text, 0 or NaN counts as no id, so such a link leads to the list.
  const postId = post && post !== LISTING ? post : undefined
  // The remote switches are useful but not necessary here, so the link waits only briefly for them.
  if (!store.getState().zarvoPointsConversion.zarvoJson) {
    await load(() => briefly(answered(store.dispatch(zarvoJsonActions.requestZarvoJson()))))
  }
  const isDeeplink = getArticleAddress({ postId, catId })
  const article = postId && { postId, catId: Number.isNaN(Number(catId)) ? '' : catId }
  const page = { isDeeplink, adobeDeeplinkData, ...article }
  return () => NavigationService.open('AdvertorialWebView', page)
}
