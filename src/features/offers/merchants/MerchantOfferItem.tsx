import { memo } from 'react'
import { StyleSheet } from 'react-native'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { getAvailableMallDisplayText } from '@/features/malls/records/mallDisplay'
import { useMallText } from '@/features/malls/records/useMallText'
import { PictureTile } from '@/ui/cards/PictureTile'
import { PlaceLine } from '@/ui/display/ListRow'
import type { MerchantOffer } from './merchantOffersDBHelper'

type MerchantOfferItemProps = {
  offer: MerchantOffer
  onPress: (offerId: number) => void
  onToggleBookmark: (offerId: number) => void
}

/** `memo` keeps a changed bookmark from rendering the other offers. */
export const MerchantOfferItem = memo(function MerchantOfferItem({
  offer: { id, malls, merchant_logo, offer_name, isBookmarked },
  onPress,
  onToggleBookmark,
}: MerchantOfferItemProps) {
  const mallIds = malls.map(({ mall_id }) => mall_id)
  const place = useMallText(() => getAvailableMallDisplayText(null, mallIds, mallIds.length))
  return (
    <PictureTile
      picture={merchant_logo}
      isBookmarked={isBookmarked ?? false}
      onBookmark={() => onToggleBookmark(id)}
      above={mallIds.length > 0 && <PlaceLine text={place} />}
      title={getInfoByLanguageObj(offer_name)}
      onPress={() => onPress(id)}
      style={styles.tile}
    />
  )
})

const styles = StyleSheet.create({ tile: { marginBottom: 35 } })
