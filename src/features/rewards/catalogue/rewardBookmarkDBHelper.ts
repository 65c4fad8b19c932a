import type { RecordList } from '@/core/database/engine/recordList'
import { localDatabase } from '@/core/database/localDatabase'
import { getMallNameByMallId } from '@/core/database/mallName'
import type { Records } from '@/core/database/records'
import { logFailure } from '@/core/reports/reportFailure'
import { ALL_MALL, MASTER_LEVEL_MALL_ID } from '@/core/values/mallIds'
import { bookmarkedPointCashRewardDBHelper } from './bookmarkedPointCashRewardDBHelper'

export type BookmarkableReward = {
  rewardId?: string | number
  eventId?: string | number
  mallId?: number
  availableMallIds?: readonly number[]
}

/** The id of the bookmark, which both catalogues share. */
export const getBookmarkId = ({ rewardId, eventId }: BookmarkableReward) =>
  String(rewardId ?? eventId)

function mallIdsOf({ availableMallIds = [], mallId }: BookmarkableReward): readonly number[] {
  return availableMallIds.length > 0 ? availableMallIds : [mallId ?? MASTER_LEVEL_MALL_ID]
}

const findBookmarks = (ids: readonly string[]) =>
  localDatabase
    .current()
    .objects('Bookmark')
    .filter(({ objectId }) => ids.includes(objectId))

export const rewardBookmarkDBHelper = {
  getMallName: getMallNameByMallId,
  /** Removes the bookmark in both catalogues if there is one, otherwise sets it in both. */
  toggleBookmark(reward: BookmarkableReward) {
    bookmarkedPointCashRewardDBHelper.updateBookmarkedPointCashReward({
      objectId: getBookmarkId(reward),
      reserveInMallIdList: [...mallIdsOf(reward)],
    })
  },
  fetchBookmarkByObjectIds: (ids: readonly string[]): RecordList<Records['Bookmark']> =>
    findBookmarks(ids),
  /** The ids of the bookmarked rewards that are offered in a mall, or in any mall. */
  getBookmarkedRewardIdsList(mallId: number): string[] {
    const isThere = ({ availableMallIds }: Records['Bookmark']) =>
      mallId === ALL_MALL ||
      availableMallIds.some(id => id === mallId || id === MASTER_LEVEL_MALL_ID)
    const bookmarks = localDatabase.current().objects('Bookmark').filter(isThere)
    return bookmarks.map(({ objectId }) => objectId)
  },
  removeRewardBookmarkMappingObjs(ids: readonly string[]) {
    try {
      localDatabase.current().write(() => findBookmarks(ids).delete())
    } catch (error) {
      logFailure('Old bookmarks were not removed')(error)
    }
  },
}
