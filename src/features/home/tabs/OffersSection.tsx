import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { HomeSectionMore } from '@/features/home/cards/HomeSectionMore'
import { HomeOffersList } from '@/features/offers/mallOffers/HomeOffersList'
import type { ShownOffer } from '@/features/offers/mallOffers/offerActions'
import { FeedSection, getFiveItems, type SectionProps } from './FeedSection'
import { trackSectionTap } from './trackSectionTap'

const trackOffer = ({ id, offer_title }: ShownOffer, place: number) =>
  trackSectionTap('HOME_offers', 'offer_module', {
    offerId: id,
    offerName: getInfoByLanguageObj(offer_title),
    offerOrder: place,
  })

export function OffersSection(props: SectionProps<ShownOffer>) {
  return (
    <FeedSection {...props}>
      {offers => (
        <HomeSectionMore
          gotoRoute="Offers"
          logAdobeTrack={() => trackSectionTap('HOME_offersmore', 'offer_more')}
        >
          <HomeOffersList offers={getFiveItems(offers)} logAdobeTrack={trackOffer} />
        </HomeSectionMore>
      )}
    </FeedSection>
  )
}
