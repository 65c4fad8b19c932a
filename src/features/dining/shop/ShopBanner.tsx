import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { Shop } from '@/core/database/records'
import { ShopsDBHelper } from '@/features/malls/records/shopsDBHelper'
import { AppText } from '@/ui/display/AppText'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { rewardImages } from '@/ui/rewardImages'
import { centredText, colors } from '@/ui/theme'

type ShopBannerProps = {
  shop: Pick<Shop, 'shop_front' | 'display_main_cat'>
  name: string
  mallName: string
  shopNo: string
  style?: StyleProp<ViewStyle>
  /** Lies over the picture. */
  children?: ReactNode
}

export function ShopBanner({ shop, name, mallName, shopNo, style, children }: ShopBannerProps) {
  return (
    <View style={style}>
      <RemotePicture
        uri={shop.shop_front}
        defaultPicture={rewardImages.IMG_QR_CODE_BACKGROUND}
        style={styles.picture}
      />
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
          {shopNo}
        </AppText>
      </View>
      {children}
    </View>
  )
}

const onVeil = { color: colors.surface }

const styles = StyleSheet.create({
  // Otherwise the default picture would keep its own size.
  picture: { position: 'absolute', width: '100%', height: '100%', backgroundColor: colors.brown },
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
})
