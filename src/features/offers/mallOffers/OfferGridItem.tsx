import { memo } from 'react'
import { StyleSheet } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { getFormattedDate } from '@/core/values/dates'
import { PictureTile } from '@/ui/cards/PictureTile'
import { AppText } from '@/ui/display/AppText'
import { PlaceLine } from '@/ui/display/ListRow'
import type { ShownOffer } from './offerActions'
import { logOfferTap } from './offerAnalytics'

type OfferGridItemProps = {
  offer: ShownOffer
  onPress: (offer: ShownOffer) => void
  onToggleBookmark: (offerId: number) => void
}

/** `memo` keeps a changed bookmark from rendering the other offers. */
export const OfferGridItem = memo(function OfferGridItem({
  offer,
  onPress,
  onToggleBookmark,
}: OfferGridItemProps) {
  const { id, mallName, offer_title, offerThumbnail, offer_end_date, isBookmarked } = offer
  const open = () => {
    logOfferTap(offer.mall_id, id)
    onPress(offer)
  }
  return (
    <PictureTile
      picture={getInfoByLanguageObj(offerThumbnail)}
      isBookmarked={isBookmarked ?? false}
      onBookmark={() => onToggleBookmark(id)}
      above={<PlaceLine text={getInfoByLanguageObj(mallName)} />}
      title={getInfoByLanguageObj(offer_title)}
      titleLines={2}
      onPress={open}
      style={styles.tile}
    >
      {offer_end_date && (
        <AppText look="note">{`${i18n.t('txt_until')}  ${getFormattedDate(offer_end_date)}`}</AppText>
      )}
    </PictureTile>
  )
})

const styles = StyleSheet.create({ tile: { marginBottom: 35 } })
