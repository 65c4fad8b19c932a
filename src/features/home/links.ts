/*
 * Sends two kinds of the app's links to the same article handler, path and context unchanged.
 */
import type { LinkHandler } from '@/core/links/linkHandler'
import { handleAdvertorialDeepLink } from './articles/articleLinks'

export const homeLinks: Record<string, LinkHandler> = {
  article: (path, context) => handleAdvertorialDeepLink(path, context),
  adcontent: (path, context) => handleAdvertorialDeepLink(path, context),
}
