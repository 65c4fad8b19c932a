import { StyleSheet, View } from 'react-native'
import { mapPieces } from '@/ui/pieces'
import type { ShownOffer } from './offerActions'
import { OfferRowCard } from './OfferRowCard'
import { openListedOffer } from './openOffer'
import { useOfferDetailReset } from './useOfferDetailReset'

type HomeOffersListProps = {
  offers: readonly ShownOffer[]
  /** Called with the offer and its position in the list, for the home page's reports. */
  logAdobeTrack: (offer: ShownOffer, place: number) => void
}

export function HomeOffersList({ offers, logAdobeTrack }: HomeOffersListProps) {
  useOfferDetailReset()
  return (
    <View style={styles.list}>
      {mapPieces(offers, (offer, place) => (
        <OfferRowCard
          key={offer.id}
          item={offer}
          onItemPress={openListedOffer}
          logAdobeTrack={item => logAdobeTrack(item, place)}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ list: { paddingBottom: 15 } })
