import dayjs from 'dayjs'
import { toFileDate } from '../../world/dates'
import type { MallOffer } from '../../world/offers'
import { inEachLanguage, sameText, text, type LangText } from '../../world/texts'
import { toParagraphs } from '../pages/html'

/** An offer as the malls' files and the mall-content service list it. */
export function toOfferRow(offer: MallOffer, origin: string) {
  const [firstDay, lastDay] = offer.days
  const first = toFileDate(dayjs().add(firstDay, 'day').startOf('day'))
  const last = lastDay === null ? null : dayjs().add(lastDay, 'day')
  const addressOf = (picture: string, width: number) =>
    `${origin}/pictures/${picture}.jpg?w=${width}`
  const picture = addressOf(offer.picture, 780)
  const bannerOf = (title: string) => `${picture}&caption=${encodeURIComponent(title)}`
  const { en, tc, sc } = offer.title
  const pictures = [offer.picture, ...(offer.morePictures ?? [])]
  const pages = inEachLanguage(`${origin}/pages/offers/${offer.id}.html`)
  return {
    id: String(offer.id),
    type: '1',
    mall_id: String(offer.mallId),
    offer_title: offer.title,
    offer_caption: noCaption,
    offer_detail: toParagraphs(offer.detail),
    offer_image: sameText(picture),
    offerThumbnail: sameText(addressOf(offer.picture, 400)),
    homepageBanner: text(bannerOf(en), bannerOf(tc), bannerOf(sc)),
    offer_date: first,
    offer_end_date: last ? toFileDate(last.startOf('day')) : '',
    online_date: first,
    offline_date: last ? toFileDate(last.endOf('day')) : '',
    displayHomepage: offer.picture.startsWith('offers/') ? '1' : '0',
    offerType: offer.isWebPage ? '1' : '0',
    specialOffer: offer.isWebPage ? { specialOfferWebview: pages } : [],
    share_url: pages.en,
    main_cat: offer.categories,
    sub_cat: [],
    offer_details: pictures.map(name => ({ media: addressOf(name, 780) })),
  }
}

const noCaption: LangText = { en: '', tc: '', sc: '' }
