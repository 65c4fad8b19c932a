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
 * Always changed together with the older catalogue's `Bookmark`, so that either catalogue can remove them.
 */
export const bookmarkedPointCashRewardDBHelper = {
  /** The records; their `objectId` is the id of the reward. */
  getBookmarkedPointCashRewardIdList(): readonly RewardBookmark[] {
    return localDatabase.current().objects('BookmarkedPointCashReward')
  },
  deleteBookmarkPointCashRewardByPointCashRewardId(objectId: string) {
    localDatabase.current().write(() => deleteBookmark(objectId))
  },
  /** Removes the bookmark if there is one, otherwise sets it. */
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
