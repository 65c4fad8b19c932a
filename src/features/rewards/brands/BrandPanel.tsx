import { StyleSheet, View } from 'react-native'
import { getMallNameByMallId } from '@/core/database/mallName'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { LocationTag } from '@/ui/display/LocationTag'
import { Touchable } from '@/ui/display/Touchable'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { mapPieces } from '@/ui/pieces'
import { colors, radii } from '@/ui/theme'
import type { BrandDetailRecord, BrandShop } from './brandRecords'

/** The services have several formats for units, one of them for web pages. */
function getShopName({ mallId, shopNo }: BrandShop): string {
  const unit = (shopNo ?? '').replace(',', '').replace('&amp;', '&')
  return `${getMallNameByMallId(mallId)} ${unit}`.toUpperCase()
}

type BrandPanelProps = {
  /** Undefined while it is being loaded; the panel then keeps the space of the picture. */
  brand: BrandDetailRecord | undefined
  onOpenShop: (shop: BrandShop) => void
}

export function BrandPanel({ brand, onOpenShop }: BrandPanelProps) {
  if (!brand) return <View style={[styles.picture, styles.place]} />
  const shops = brand.containShopList ?? []
  return (
    <View style={styles.panel}>
      <RemotePicture uri={brand.imageUrl} resizeMode="contain" style={styles.picture} />
      {Boolean(brand.brandCategoryName) && (
        <View style={styles.category}>
          <AppText look="caption">{i18n.t('txt_brand_category_title')}</AppText>
          <AppText look="groupLabel">{brand.brandCategoryName}</AppText>
        </View>
      )}
      {shops.length > 0 && (
        <View style={styles.malls}>
          <AppText look="groupLabel" role="heading">
            {i18n.t('txt_brand_mall_title')}
          </AppText>
          <View style={styles.shops}>
            {mapPieces(shops, (shop, place) => (
              <Touchable key={place} onPress={() => onOpenShop(shop)} style={styles.shop}>
                <LocationTag
                  title={getShopName(shop)}
                  titleLook="caption"
                  showArrow={false}
                  customBackgroundColor={colors.text}
                />
              </Touchable>
            ))}
          </View>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { marginBottom: 16, backgroundColor: colors.surface },
  picture: { width: '100%', aspectRatio: 3 / 2 },
  place: { backgroundColor: colors.tint },
  category: { gap: 4, marginHorizontal: 16, paddingVertical: 20 },
  malls: {
    gap: 4,
    marginHorizontal: 16,
    paddingVertical: 16,
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
  shops: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -4 },
  shop: { minHeight: 44, justifyContent: 'center', borderRadius: radii.round },
})
