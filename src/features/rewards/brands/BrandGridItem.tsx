import { StyleSheet } from 'react-native'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { NavigationService } from '@/core/navigation'
import { trackClick } from '@/core/reports/tracking'
import { store } from '@/core/state'
import { PictureTile } from '@/ui/cards/PictureTile'
import { getBrandNames } from './brandListUtils'
import type { BrandSummary } from './brandRecords'
import { useBrandBookmark } from './useBrandBookmark'

export function BrandGridItem({ brand }: { brand: BrandSummary }) {
  const { brandId } = brand
  const [isBrandBookmarked, toggleBookmark] = useBrandBookmark(brandId)
  const names = getBrandNames(brand)
  const brandName = getInfoByLanguageObj(names)
  // A brand without a name in every language is not complete yet.
  const isNamed = Object.values(names).every(Boolean)

  return (
    <PictureTile
      picture={brand.thumbnailUrl}
      title={isNamed ? brandName : ''}
      titleLines={2}
      isBookmarked={isBrandBookmarked}
      onBookmark={() => {
        const mallId = store.getState().details.selectedMall
        trackClick('brands_bookmark', { mallId, brandId, brandName })
        toggleBookmark()
      }}
      hasSmallBookmark
      onPress={() => NavigationService.navigate('BrandDetail', { selectedBrand: brand })}
      style={styles.tile}
    />
  )
}

const styles = StyleSheet.create({ tile: { flex: 1 } })
