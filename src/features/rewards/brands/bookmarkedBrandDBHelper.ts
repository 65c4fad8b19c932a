import { toggleBookmarkRecord } from '@/core/database/bookmarks'
import { localDatabase } from '@/core/database/localDatabase'
import type { NewRecords, Records } from '@/core/database/records'

export const bookmarkedBrandDBHelper = {
  getBookmarkedBrandIdList(): readonly Records['BookmarkedBrand'][] {
    return localDatabase.current().objects('BookmarkedBrand')
  },
  updateBookmarkedBrand(brand: NewRecords['BookmarkedBrand']) {
    toggleBookmarkRecord('BookmarkedBrand', brand)
  },
  deleteBookmarkBrandByBrandId(brandId: string) {
    const database = localDatabase.current()
    database.write(() => database.delete('BookmarkedBrand', brandId))
  },
}
