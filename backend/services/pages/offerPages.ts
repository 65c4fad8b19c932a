import { mallOffers } from '../../world/offers'
import { html } from './html'
import type { Pages } from './page'

/** Offers that have a web page of their own. */
export function addOfferPages(pages: Pages): void {
  pages.add('/pages/offers/:file', ({ origin, request, t }) => {
    const { file } = request.params as { file: string }
    const offer = mallOffers.find(({ id }) => file === `${id}.html`)
    if (!offer) return null
    const picture = `${origin}/pictures/${offer.picture}.jpg?w=780`
    const body = html`<img src="${picture}" alt="" width="780" height="520" />
      <p>${t(offer.detail)}</p>`
    return { title: t(offer.title), body }
  })
}
