import { localDatabase } from '@/core/database/localDatabase'

/** A reward or an event of the older catalogue. */
export type BookmarkableReward = {
  rewardId?: string | number
  eventId?: string | number
  mallId?: number
  availableMallIds?: readonly number[]
}

const idOf = ({ rewardId, eventId }: BookmarkableReward) => String(rewardId ?? eventId)

function mallIdsOf({ availableMallIds = [], mallId = 0 }: BookmarkableReward): number[] {
  return availableMallIds.length > 0 ? [...availableMallIds] : [mallId]
}

export const rewardBookmarkDBHelper = {
  /** Turns the reward's bookmark over in both catalogues, each of which keeps its own. */
  toggleBookmark(reward: BookmarkableReward) {
    const database = localDatabase.current()
    const objectId = idOf(reward)
    const mallIds = mallIdsOf(reward)
    database.write(() => {
      if (database.objectForPrimaryKey('BookmarkedPointCashReward', objectId)) {
        database.delete('BookmarkedPointCashReward', objectId)
      } else {
        database.create('BookmarkedPointCashReward', { objectId, reserveInMallIdList: mallIds })
      }
      if (database.objectForPrimaryKey('Bookmark', objectId)) database.delete('Bookmark', objectId)
      else database.create('Bookmark', { objectId, availableMallIds: mallIds })
    })
  },
}
