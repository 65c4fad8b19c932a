import dayjs from 'dayjs'
import type { FastifyInstance } from 'fastify'
import { addresses } from '../../addresses'
import type { Context } from '../../core/context'
import { toFileDate, toServiceDate } from '../../world/dates'
import { beginningOf, mallEvents, type MallEvent } from '../../world/events'
import { findMall } from '../../world/malls'
import { mallOffers, merchantOffers, type MallOffer, type MerchantOffer } from '../../world/offers'
import { brands } from '../../world/shops'
import { sameText, type LangText } from '../../world/texts'

type MallRoute = { Params: { id: string } }

/** Files of what goes on at the malls: their offers and events, and the offers of merchants. */
export function addPromotionFiles(app: FastifyInstance, context: Context): void {
  const base = addresses.API_BASE_URL

  app.get<MallRoute>(`${base}offer/:id(^\\d+)_offer.json`, (request, reply) => {
    const mall = findMall(Number(request.params.id))
    if (!mall) return reply.callNotFound()
    const offers = mallOffers.filter(({ mallId }) => mallId === mall.id)
    return { offer: offers.map(offer => toOffer(offer, context.origin(request))) }
  })

  app.get<MallRoute>(`${base}event/:id(^\\d+)_event.json`, (request, reply) => {
    const mall = findMall(Number(request.params.id))
    if (!mall) return reply.callNotFound()
    const events = mallEvents.filter(({ mallId }) => mallId === mall.id)
    return { event: events.map(event => toEvent(event, context.origin(request))) }
  })

  const merchantFolder = `${addresses.UPLOAD_URL}vipFunction/`
  app.get(`${merchantFolder}data/offers.json`, request =>
    merchantOffers.map(offer => toMerchantOffer(offer, context.origin(request))),
  )
  app.get<{ Params: { file: string } }>(
    `${merchantFolder}assets/merchant_offer/:file`,
    (request, reply) =>
      reply.redirect(`/pictures/shops/${encodeURIComponent(request.params.file)}`),
  )
}

function toOffer(offer: MallOffer, origin: string) {
  const [first, last] = offer.days.map(days => dayjs().add(days, 'day'))
  const picture = `${origin}/pictures/offers/${offer.picture}.jpg?w=780`
  const page = `${origin}/pages/offers/${offer.id}.html?lang=`
  const pages = { en: `${page}en`, tc: `${page}tc`, sc: `${page}sc` }
  return {
    id: String(offer.id),
    type: '1',
    mall_id: String(offer.mallId),
    offer_title: offer.title,
    offer_caption: offer.caption,
    offer_detail: offer.detail,
    offer_image: sameText(picture),
    offerThumbnail: sameText(`${origin}/pictures/offers/${offer.picture}.jpg?w=400`),
    homepageBanner: sameText(picture),
    offer_date: toFileDate(first!.startOf('day')),
    offer_end_date: toFileDate(last!.startOf('day')),
    online_date: toFileDate(first!.startOf('day')),
    offline_date: toFileDate(last!.endOf('day')),
    displayHomepage: '1',
    offerType: offer.isWebPage ? '1' : '0',
    specialOffer: offer.isWebPage ? { specialOfferWebview: pages } : [],
    share_url: pages.en,
    main_cat: offer.categories,
    sub_cat: [],
    offer_details: [{ media: picture }],
  }
}

function toEvent(event: MallEvent, origin: string) {
  const begin = beginningOf(event)
  return {
    id: String(event.id),
    mall_id: String(event.mallId),
    phase_id: '1',
    event_name: event.name,
    event_description: event.description,
    event_banner_image: sameText(`${origin}/pictures/${event.picture}.jpg?w=780`),
    event_date: toServiceDate(begin),
    event_end_date: toServiceDate(begin.add(2, 'hour')),
    online_date: toFileDate(begin.subtract(30, 'day')),
    offline_date: toFileDate(begin.add(2, 'hour')),
    event_type: 1,
    share_url: '',
  }
}

/** The merchants' file names its languages in full. */
const toLongTags = ({ en, tc, sc }: LangText) => ({ en, 'zh-tw': tc, 'zh-cn': sc })

function toMerchantOffer({ brand: key, ...offer }: MerchantOffer, origin: string) {
  const brand = brands.find(candidate => candidate.key === key)!
  return {
    id: String(offer.id),
    merchant_name: toLongTags(brand.name),
    offer_name: toLongTags(offer.title),
    offer_desc: toLongTags(offer.detail),
    offer_tnc: toLongTags(offer.terms),
    offer_hero_image: `${key}-front.jpg`,
    merchant_logo: `${origin}/pictures/shops/${key}-logo.png?w=200`,
    categories: [String(brand.category)],
    malls: offer.shops.map(({ mallId, unit }) => ({
      id: String(mallId),
      shop_no: unit.replaceAll('&', '&amp;'),
    })),
  }
}
