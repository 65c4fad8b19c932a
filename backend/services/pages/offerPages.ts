import { mallOffers } from '../../world/offers'
import { html } from './html'
import type { Pages } from './page'

/** The web pages of offers. */
export function addOfferPages(pages: Pages): void {
  pages.add('/pages/offers/:file', ({ request, t }) => {
    const { file } = request.params as { file: string }
    const offer = mallOffers.find(({ id }) => file === `${id}.html`)
    if (!offer) return null
    return { title: t(offer.title), picture: offer.picture, body: html`<p>${t(offer.detail)}</p>` }
  })
}
