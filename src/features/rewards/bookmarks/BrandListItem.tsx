import { useState } from 'react'
import { NavigationService } from '@/core/navigation'
import { FirebaseService } from '@/core/reports/analytics'
import { getMemberId } from '@/core/session/session'
import type { BookmarkedBrandItem } from '@/features/rewards/brands/brandRecords'
import { brandService } from '@/features/rewards/brands/brandService'
import { AppText } from '@/ui/display/AppText'
import { BookmarkRow } from './BookmarkRow'

type BrandListItemProps = {
  brand: BookmarkedBrandItem
  /** Told that the brand's bookmark has changed. */
  toggleBookmark?: () => void
}

/** A bookmarked brand. */
export function BrandListItem({ brand, toggleBookmark }: BrandListItemProps) {
  const { brandId, brandName, brandCategoryName } = brand
  const [isBrandBookmarked, setIsBrandBookmarked] = useState(() =>
    brandService.checkBrandIsBookmarked(brandId),
  )
  function toggle() {
    brandService.recordBookmarkBrand({ objectId: brandId })
    setIsBrandBookmarked(brandService.checkBrandIsBookmarked(brandId))
    toggleBookmark?.()
    FirebaseService.logEvent('brand_bookmark_click', `${getMemberId()}_${brandId}`)
  }
  return (
    <BookmarkRow
      picture={brand.thumbnailUrl}
      title={brandName ?? ''}
      isBookmarked={isBrandBookmarked}
      onBookmark={toggle}
      onPress={() => NavigationService.navigate('BrandDetail', { selectedBrand: brand })}
    >
      {Boolean(brandCategoryName) && <AppText look="caption">{brandCategoryName}</AppText>}
    </BookmarkRow>
  )
}
