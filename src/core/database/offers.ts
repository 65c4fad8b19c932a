import { localDatabase } from './localDatabase'
import type { LangText } from './records'

type OfferOfMall = { mall_id: number }

/** A plain copy of an offer that names its mall. */
export function createOffer<Offer extends OfferOfMall>(
  offer: Offer | null | undefined,
): (Offer & { mallName: LangText }) | null {
  if (!offer) return null
  const mall = localDatabase.current().objectForPrimaryKey('Mall', offer.mall_id)
  return { ...offer, mallName: mall?.mallName ?? { en: '', sc: '', tc: '' } }
}

export function createOffers<Offer extends OfferOfMall>(
  offers: readonly Offer[] | null | undefined,
): (Offer & { mallName: LangText })[] {
  return (offers ?? []).flatMap(offer => createOffer(offer) ?? [])
}
