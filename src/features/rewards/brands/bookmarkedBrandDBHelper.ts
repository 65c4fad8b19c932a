import { toggleBookmarkRecord } from '@/core/database/bookmarks'
import { localDatabase } from '@/core/database/localDatabase'
import type { NewRecords, Records } from '@/core/database/records'

/** The brands that are bookmarked on this phone. */
export const bookmarkedBrandDBHelper = {
  getBookmarkedBrandIdList(): readonly Records['BookmarkedBrand'][] {
    return localDatabase.current().objects('BookmarkedBrand')
  },
  /** Sets or removes a brand's bookmark. */
  updateBookmarkedBrand(brand: NewRecords['BookmarkedBrand']) {
    toggleBookmarkRecord('BookmarkedBrand', brand)
  },
  deleteBookmarkBrandByBrandId(brandId: string) {
    const database = localDatabase.current()
    database.write(() => database.delete('BookmarkedBrand', brandId))
  },
}
