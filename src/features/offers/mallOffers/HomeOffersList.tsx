import { StyleSheet, View } from 'react-native'
import { mapPieces } from '@/ui/pieces'
import type { ShownOffer } from './offerActions'
import { OfferRowCard } from './OfferRowCard'
import { openListedOffer } from './openOffer'
import { useOfferDetailReset } from './useOfferDetailReset'

type HomeOffersListProps = {
  offers: readonly ShownOffer[]
  /** Reports the tap for the home page, with the offer's place in the list. */
  logAdobeTrack: (offer: ShownOffer, place: number) => void
}

/** The few offers of the home page, one under the other. */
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
