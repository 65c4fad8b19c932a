import { toggleBookmarkRecord } from '@/core/database/bookmarks'
import { localDatabase } from '@/core/database/localDatabase'
import type { NewRecords, Records } from '@/core/database/records'

export const BookmarkedFlashDealDBHelper = {
  /** The records; their `objectId` is the id of the flash deal. */
  getBookmarkedBookmarkedFlashDealIdList(): readonly Records['BookmarkedFlashDeal'][] {
    return localDatabase.current().objects('BookmarkedFlashDeal')
  },
  /** Removes the bookmark if there is one, otherwise sets it. */
  updateBookmarkedFlashDeal(bookmark: NewRecords['BookmarkedFlashDeal']) {
    toggleBookmarkRecord('BookmarkedFlashDeal', bookmark)
  },
}
