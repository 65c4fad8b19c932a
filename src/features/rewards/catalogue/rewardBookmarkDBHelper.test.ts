import { localDatabase, startEmptyDatabase } from '@/core/database/localDatabase'
import { PointCashRewardService } from './pointCashRewardService'
import { rewardBookmarkDBHelper } from './rewardBookmarkDBHelper'

beforeEach(startEmptyDatabase)

const bookmarks = () => {
  const database = localDatabase.current()
  return [...database.objects('Bookmark'), ...database.objects('BookmarkedPointCashReward')]
}

test.each([
  [{ rewardId: 'GG7', mallId: 5, availableMallIds: [2, 5] }, 'GG7', [2, 5]],
  [{ eventId: 3001, mallId: 5 }, '3001', [5]],
  [{ eventId: 3002 }, '3002', [0]],
])('%j is bookmarked for its malls, and no more after a second time', (reward, objectId, malls) => {
  rewardBookmarkDBHelper.toggleBookmark(reward)
  expect(bookmarks()).toEqual([
    { objectId, availableMallIds: malls },
    { objectId, reserveInMallIdList: malls },
  ])
  rewardBookmarkDBHelper.toggleBookmark(reward)
  expect(bookmarks()).toEqual([])
})

test('a bookmark of either catalogue can be taken away in the other', () => {
  const inNewer = () => PointCashRewardService.recordBookmarkPointCashReward({ objectId: 'CC1' })
  const inOlder = () => rewardBookmarkDBHelper.toggleBookmark({ rewardId: 'CC1', mallId: 5 })
  for (const [set, takeAway] of [
    [inNewer, inOlder],
    [inOlder, inNewer],
  ] as const) {
    set()
    expect(PointCashRewardService.checkPointCashRewardIsBookmarked('CC1')).toBe(true)
    expect(rewardBookmarkDBHelper.fetchBookmarkByObjectIds(['CC1', 'GG1'])).toHaveLength(1)
    takeAway()
    expect(bookmarks()).toEqual([])
  }
})

test('a mall has its own bookmarks and those of all malls', () => {
  const rewards = { GG1: [5, 7], GG2: [7], GG3: [] }
  for (const [objectId, reserveInMallIdList] of Object.entries(rewards)) {
    PointCashRewardService.recordBookmarkPointCashReward({ objectId, reserveInMallIdList })
  }
  expect(rewardBookmarkDBHelper.getBookmarkedRewardIdsList(5)).toEqual(['GG1', 'GG3'])
  expect(rewardBookmarkDBHelper.getBookmarkedRewardIdsList(1)).toEqual(['GG1', 'GG2', 'GG3'])
})

test('bookmarks that were asked for and did not come are forgotten, and no others', () => {
  const ids = () =>
    PointCashRewardService.retrieveBookmarkedPointCashReward().map(({ objectId }) => objectId)
  const prune = PointCashRewardService.removeNonExistBookmarkRecordByBookmarkedPointCashRewardList
  for (const objectId of ['GG1', '3001', 'CC1']) {
    PointCashRewardService.recordBookmarkPointCashReward({ objectId })
  }
  const rewards = [{ giftId: 'GG1' }, { eventId: 3001 }]
  prune(rewards, ['GG1', '3001'])
  expect(ids()).toEqual(['GG1', '3001', 'CC1'])
  prune(rewards, ids())
  expect(ids()).toEqual(['GG1', '3001'])
})
