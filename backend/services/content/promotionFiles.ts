import type { FastifyInstance, FastifyRequest } from 'fastify'
import { addresses } from '../../addresses'
import type { Context } from '../../core/context'
import { listMallEvents } from '../../world/mallEvents'
import { findMall } from '../../world/malls'
import { merchantOffers, type MerchantOffer } from '../../world/merchantOffers'
import { mallOffers } from '../../world/offers'
import { brands } from '../../world/shops'
import type { LangText } from '../../world/texts'
import { toMallEventRow } from './eventRows'
import { toOfferRow } from './offerRows'

type MallRoute = { Params: { id: string } }

/** The files with the malls' offers and events, and with the merchants' offers. */
export function addPromotionFiles(app: FastifyInstance, context: Context): void {
  const base = addresses.API_BASE_URL
  const mallOf = ({ params }: FastifyRequest<MallRoute>) => findMall(Number(params.id))

  app.get<MallRoute>(`${base}offer/:id(^\\d+)_offer.json`, (request, reply) => {
    const mall = mallOf(request)
    if (!mall) return reply.callNotFound()
    const offers = mallOffers.filter(({ mallId }) => mallId === mall.id)
    return { offer: offers.map(offer => toOfferRow(offer, context.origin(request))) }
  })

  app.get<MallRoute>(`${base}event/:id(^\\d+)_event.json`, (request, reply) => {
    const mall = mallOf(request)
    if (!mall) return reply.callNotFound()
    const events = listMallEvents().filter(({ mallId }) => mallId === mall.id)
    return { event: events.map(event => toMallEventRow(event, context.origin(request))) }
  })

  const merchantFolder = `${addresses.UPLOAD_URL}vipFunction/`
  app.get(`${merchantFolder}data/offers.json`, request =>
    merchantOffers.map(offer => toMerchantOffer(offer, context.origin(request))),
  )
  app.get<{ Params: { file: string } }>(
    `${merchantFolder}assets/merchant_offer/:file`,
    (request, reply) => {
      const brand = brands.find(({ key }) => request.params.file === `${key}.jpg`)
      return brand?.placePicture
        ? reply.redirect(`/pictures/${brand.placePicture}.jpg`)
        : reply.callNotFound()
    },
  )
}

/** The merchants' file uses longer language codes. */
const toLongTags = ({ en, tc, sc }: LangText) => ({ en, 'zh-tw': tc, 'zh-cn': sc })

function toMerchantOffer({ brand: key, ...offer }: MerchantOffer, origin: string) {
  const brand = brands.find(candidate => candidate.key === key)!
  return {
    id: String(offer.id),
    merchant_name: toLongTags(brand.name),
    offer_name: toLongTags(offer.title),
    offer_desc: toLongTags(offer.detail),
    offer_tnc: toLongTags(offer.terms),
    offer_hero_image: offer.hasNoPicture ? '' : `${key}.jpg`,
    merchant_logo: `${origin}/pictures/shops/${key}-logo.png?w=200`,
    categories: [String(brand.category)],
    malls: offer.shops.map(({ mallId, unit }) => ({
      id: String(mallId),
      shop_no: unit?.replaceAll('&', '&amp;'),
    })),
  }
}
