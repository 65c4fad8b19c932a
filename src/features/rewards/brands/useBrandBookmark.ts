import { useRecords } from '@/core/database/useRecords'
import { FirebaseService } from '@/core/reports/analytics'
import { getMemberId } from '@/core/session/session'
import { brandService } from './brandService'

export function useBrandBookmark(brandId: string): [isBookmarked: boolean, toggle: () => void] {
  const isBookmarked = useRecords(() => brandService.checkBrandIsBookmarked(brandId))
  function toggle() {
    brandService.recordBookmarkBrand({ objectId: brandId })
    FirebaseService.logEvent('brand_bookmark_click', `${getMemberId()}_${brandId}`)
  }
  return [isBookmarked, toggle]
}
