import { StyleSheet, View } from 'react-native'
import type { Shop } from '@/core/database/records'
import { ShopsDBHelper } from '@/features/malls/records/shopsDBHelper'
import { AppText } from '@/ui/display/AppText'
import { BookmarkButton } from '@/ui/display/BookmarkButton'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { centredText, colors } from '@/ui/theme'
import { getShopNo } from './shopPlace'

type ShopBannerProps = {
  shop: Shop
  name: string
  mallName: string
  isBookmarked: boolean
  onBookmark: () => void
}

/** The front of a shop, with what it is and where. */
export function ShopBanner({ shop, name, mallName, isBookmarked, onBookmark }: ShopBannerProps) {
  return (
    <View style={styles.banner}>
      <RemotePicture uri={shop.shop_front} style={styles.picture} />
      <View style={[StyleSheet.absoluteFill, styles.veil]} />
      <View style={styles.title}>
        <AppText look="itemHeading" role="heading" style={styles.centred}>
          {name}
        </AppText>
        <AppText look="field" style={styles.centred}>
          {ShopsDBHelper.getShopCategoryNameById(shop.display_main_cat)}
        </AppText>
      </View>
      <View style={styles.place}>
        <AppText look="note" style={styles.mall}>
          {`@${mallName}`}
        </AppText>
        <AppText look="note" style={styles.unit}>
          {getShopNo(shop)}
        </AppText>
      </View>
      <BookmarkButton isBookmarked={isBookmarked} onPress={onBookmark} style={styles.bookmark} />
    </View>
  )
}

const onVeil = { color: colors.surface }

const styles = StyleSheet.create({
  banner: { minHeight: 240 },
  // The default picture would else keep its own size.
  picture: { position: 'absolute', width: '100%', height: '100%' },
  veil: { backgroundColor: 'rgba(45, 41, 38, 0.6)' },
  title: { flex: 1, justifyContent: 'center', paddingHorizontal: 60, paddingTop: 44 },
  centred: { ...centredText, ...onVeil },
  place: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    gap: 16,
    padding: 16,
    paddingBottom: 12,
  },
  mall: { ...onVeil, flexShrink: 1 },
  unit: { ...onVeil, flexShrink: 1, textAlign: 'right' },
  bookmark: { top: 12, right: 12, bottom: 'auto', width: 44, height: 44 },
})
