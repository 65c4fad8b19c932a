import { StyleSheet } from 'react-native'
import { getMallNameByMallId } from '@/core/database/mallName'
import type { Shop } from '@/core/database/records'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { getInfoByLanguageData } from '@/features/malls/records/jsonTexts'
import { PictureCard } from '@/ui/cards/PictureCard'
import { AppText } from '@/ui/display/AppText'
import { PlaceLine } from '@/ui/display/ListRow'
import type { ShownOffer } from './offerActions'
import { logOfferTap } from './offerAnalytics'

type OfferRowCardProps<Item> = {
  item: Item
  onItemPress: (item: Item) => void
  logAdobeTrack?: (item: Item) => void
  /** Shown below the mall, such as what a shop sells. */
  desc?: string
}

export function OfferRowCard<Item extends ShownOffer | Shop>({
  item,
  onItemPress,
  logAdobeTrack,
  desc,
}: OfferRowCardProps<Item>) {
  const press = () => {
    logAdobeTrack?.(item)
    logOfferTap(item.mall_id, item.id)
    onItemPress(item)
  }
  return (
    <PictureCard {...describe(item)} onPress={press} style={styles.card}>
      <PlaceLine icon="mall" text={getMallNameByMallId(item.mall_id)} numberOfLines={3} />
      {Boolean(desc) && (
        <AppText look="caption" numberOfLines={3}>
          {desc}
        </AppText>
      )}
    </PictureCard>
  )
}

const describe = (item: ShownOffer | Shop) =>
  'offer_title' in item
    ? {
        picture: getInfoByLanguageObj(item.offerThumbnail),
        title: getInfoByLanguageObj(item.offer_title),
      }
    : { picture: item.shop_front, title: getInfoByLanguageData(item.shop_name) }

const styles = StyleSheet.create({ card: { marginHorizontal: 16, marginVertical: 10 } })
