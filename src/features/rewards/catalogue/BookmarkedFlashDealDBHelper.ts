import { toggleBookmarkRecord } from '@/core/database/bookmarks'
import { localDatabase } from '@/core/database/localDatabase'
import type { NewRecords, Records } from '@/core/database/records'

export const BookmarkedFlashDealDBHelper = {
  /** The records, whose `objectId` is the id of a flash deal. */
  getBookmarkedBookmarkedFlashDealIdList(): readonly Records['BookmarkedFlashDeal'][] {
    return localDatabase.current().objects('BookmarkedFlashDeal')
  },
  /** Takes the bookmark away or, where there is none, sets it. */
  updateBookmarkedFlashDeal(bookmark: NewRecords['BookmarkedFlashDeal']) {
    toggleBookmarkRecord('BookmarkedFlashDeal', bookmark)
  },
}
