import { getLanguageCodeFromLanguageSetting } from '@/core/language/languageCodes'
import { segmentsOf } from '@/core/links/linkPath'
import { NavigationService } from '@/core/navigation'
import type { CampaignData } from '@/core/reports/analytics'
import { urls } from '@/core/requests/urls'
import { store } from '@/core/state'

const LISTING = 'listing'

type Segment = string | number

/** What a link adds to an address must stay one value of it. */
const encode = (segment: Segment) => encodeURIComponent(segment)

function readSegments(path: string): [post: Segment, category: Segment] {
  const segments = segmentsOf(path)
  const [post = '', category = '0'] = segments
  // Articles go by numbers, lists by whatever the operators have named them.
  if (segments.includes(LISTING)) return [post, category]
  return [Number.parseInt(post, 10), Number.parseInt(category, 10)]
}

/** Opens an article, or the list of a category. */
export function handleAdvertorialDeepLink(path: string, adobeDeeplinkData?: CampaignData) {
  const [post, category] = readSegments(path)
  const { settings, zarvoPointsConversion } = store.getState()
  const isOlderService = Boolean(zarvoPointsConversion.zarvoJson?.rollback_advertorial)
  const lang = getLanguageCodeFromLanguageSetting(settings.vipLanguage)
  const query = `lang=${lang}&cateId=${encode(category)}`

  if (post && post !== LISTING) {
    const id = encode(post)
    const page = isOlderService
      ? `${urls.advertorialUrl}detail_page.html`
      : `${urls.advertorialQVUrl}web/${id}`
    NavigationService.open('AdvertorialWebView', {
      postId: post,
      catId: Number.isNaN(Number(category)) ? '' : category,
      isDeeplink: `${page}?${query}&id=${id}`,
      adobeDeeplinkData,
    })
  } else {
    const page = isOlderService ? `${urls.advertorialUrl}index.html` : `${urls.advertorialQVUrl}web`
    NavigationService.open('AdvertorialWebView', {
      isDeeplink: `${page}?${query}`,
      adobeDeeplinkData,
    })
  }
}
