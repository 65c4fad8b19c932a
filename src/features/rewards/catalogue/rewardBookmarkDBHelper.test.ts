import { localDatabase, startEmptyDatabase } from '@/core/database/localDatabase'
import { rewardBookmarkDBHelper } from './rewardBookmarkDBHelper'

beforeEach(startEmptyDatabase)

test.each([
  [{ rewardId: 'GG7', mallId: 5, availableMallIds: [2, 5] }, 'GG7', [2, 5]],
  [{ eventId: 3001, mallId: 5 }, '3001', [5]],
  [{ eventId: 3002 }, '3002', [0]],
])('%j is bookmarked for its malls, and no more after a second time', (reward, objectId, malls) => {
  const bookmarks = () => {
    const database = localDatabase.current()
    return [...database.objects('Bookmark'), ...database.objects('BookmarkedPointCashReward')]
  }
  rewardBookmarkDBHelper.toggleBookmark(reward)
  expect(bookmarks()).toEqual([
    { objectId, availableMallIds: malls },
    { objectId, reserveInMallIdList: malls },
  ])
  rewardBookmarkDBHelper.toggleBookmark(reward)
  expect(bookmarks()).toEqual([])
})
