import { localDatabase } from '@/core/database/localDatabase'
import type { NewRecords, Records } from '@/core/database/records'
import { MASTER_LEVEL_MALL_ID } from '@/core/values/mallIds'

type RewardBookmark = Records['BookmarkedPointCashReward']
export type NewRewardBookmark = NewRecords['BookmarkedPointCashReward']

function deleteBookmark(objectId: string) {
  const database = localDatabase.current()
  database.delete('BookmarkedPointCashReward', objectId)
  database.delete('Bookmark', objectId)
}

/**
 * The bookmarks of rewards. The older catalogue reads records of its own, `Bookmark`: they are always
 * written together, or a bookmark set in one catalogue could not be taken away in the other.
 */
export const bookmarkedPointCashRewardDBHelper = {
  /** The records, whose `objectId` is the id of a reward. */
  getBookmarkedPointCashRewardIdList(): readonly RewardBookmark[] {
    return localDatabase.current().objects('BookmarkedPointCashReward')
  },
  deleteBookmarkPointCashRewardByPointCashRewardId(objectId: string) {
    localDatabase.current().write(() => deleteBookmark(objectId))
  },
  /** Takes the bookmark away or, where there is none, sets it. */
  updateBookmarkedPointCashReward(bookmark: NewRewardBookmark) {
    const { objectId, reserveInMallIdList: mallIds = [] } = bookmark
    const database = localDatabase.current()
    const isBookmarked = database.objectForPrimaryKey('BookmarkedPointCashReward', objectId)
    database.write(() => {
      if (isBookmarked) return deleteBookmark(objectId)
      database.create('BookmarkedPointCashReward', bookmark)
      const availableMallIds = mallIds.length > 0 ? mallIds : [MASTER_LEVEL_MALL_ID]
      database.upsert('Bookmark', { objectId, availableMallIds })
    })
  },
}
