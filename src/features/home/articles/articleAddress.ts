import { getLanguageCodeFromLanguageSetting } from '@/core/language/languageCodes'
import { urls } from '@/core/requests/urls'
import { buildSettings } from '@/core/settings/buildSettings'
import { store } from '@/core/state'
import type { ZarvoJson } from '@/features/settings/switches/zarvoJsonService'
import { isTrustedSite } from '@/ui/browser/trustedSites'

type ArticlePlace = { postId?: string | number; catId?: string | number }

/** The page of an article or, without one, of a list. The remote switches tell who publishes it. */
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
    // Links come from outside: what they add must stay one value of the address.
    .flatMap(([name, value]) => (value === undefined ? [] : `${name}=${encodeURIComponent(value)}`))
    .join('&')
  if (switches?.rollback_advertorial) {
    const file = postId === undefined ? 'index.html' : 'detail_page.html'
    return `${urls.advertorialUrl}${file}?${query}`
  }
  const path = postId === undefined ? '' : `/${encodeURIComponent(postId)}`
  return `${urls.advertorialQVUrl}web${path}?${query}`
}

/** Tells the article service who reads. No other site may learn that, and no log. */
export function addReader(address: string, loginToken: string): string {
  const reader = `&xApiKey=${buildSettings.MEMBER_API_KEY}&xApiToken=${loginToken}`
  const isOwnPage = isTrustedSite(address, [urls.advertorialQVUrl, urls.advertorialUrl])
  return isOwnPage && !address.includes(reader) ? address + reader : address
}
