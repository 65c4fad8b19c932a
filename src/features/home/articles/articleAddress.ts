import { getLanguageCodeFromLanguageSetting } from '@/core/language/languageCodes'
import { urls } from '@/core/requests/urls'
import { buildSettings } from '@/core/settings/buildSettings'
import { store } from '@/core/state'
import type { ZarvoJson } from '@/features/settings/switches/zarvoJsonService'
import { isTrustedSite } from '@/ui/browser/trustedSites'

type ArticlePlace = { postId?: string | number; catId?: string | number }

/** Without an id, the list of articles. The remote switches select the service. */
export function getArticleAddress(
  { postId, catId }: ArticlePlace,
  switches: ZarvoJson | null = store.getState().zarvoPointsConversion.zarvoJson,
): string {
  const lang = getLanguageCodeFromLanguageSetting(store.getState().settings.vipLanguage)
  const query = [
    ['lang', lang],
    ['cateId', catId],
    ['id', postId],
  ]
    // Links come from outside, so their values must not add other parameters.
    .flatMap(([name, value]) => (value === undefined ? [] : `${name}=${encodeURIComponent(value)}`))
    .join('&')
  if (switches?.rollback_advertorial) {
    const file = postId === undefined ? 'index.html' : 'detail_page.html'
    return `${urls.advertorialUrl}${file}?${query}`
  }
  const path = postId === undefined ? '' : `/${encodeURIComponent(postId)}`
  return `${urls.advertorialQVUrl}web${path}?${query}`
}

/** Adds the member's login. Never use this for an address of another site, or in a log. */
export function addReader(address: string, loginToken: string): string {
  const reader = `&xApiKey=${buildSettings.MEMBER_API_KEY}&xApiToken=${loginToken}`
  const isOwnPage = isTrustedSite(address, [urls.advertorialQVUrl, urls.advertorialUrl])
  return isOwnPage && !address.includes(reader) ? address + reader : address
}
