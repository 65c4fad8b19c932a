import { NavigationService } from '@/core/navigation'
import type { BookmarkedBrandItem } from '@/features/rewards/brands/brandRecords'
import { useBrandBookmark } from '@/features/rewards/brands/useBrandBookmark'
import { AppText } from '@/ui/display/AppText'
import { BookmarkRow } from './BookmarkRow'

export function BrandListItem({ brand }: { brand: BookmarkedBrandItem }) {
  const { brandId, brandName, brandCategoryName } = brand
  const [isBrandBookmarked, toggleBrand] = useBrandBookmark(brandId)
  return (
    <BookmarkRow
      picture={brand.thumbnailUrl}
      title={brandName ?? ''}
      isBookmarked={isBrandBookmarked}
      onBookmark={toggleBrand}
      onPress={() => NavigationService.navigate('BrandDetail', { selectedBrand: brand })}
    >
      {Boolean(brandCategoryName) && <AppText look="caption">{brandCategoryName}</AppText>}
    </BookmarkRow>
  )
}
