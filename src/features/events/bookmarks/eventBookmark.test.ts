import { localDatabase, startEmptyDatabase } from '@/core/database/localDatabase'
import { answered } from '@/core/runWorkers'
import { startTestStore } from '@/core/testStore'
import { events } from '@/features/events/feature'
import { EVENT_TYPE_PREMIUM, eventDBHelper } from '@/features/events/records/eventDBHelper'
import { PointCashRewardService } from '@/features/rewards/catalogue/pointCashRewardService'
import { rewards } from '@/features/rewards/feature'
import { toggleEventBookmark } from './eventBookmark'

test('an event that is bookmarked as a reward stays so when it gets a bookmark of its own', async () => {
  startEmptyDatabase()
  startTestStore({ ...rewards, workers: { ...rewards.workers, ...events.workers } })
  const texts = { name: '', description: '', tnc: '', image: '', status: '', eventSessionList: '' }
  const inLists = { isMallEvent: true, isHomeEvent: false, isMyMallsHomeEvent: false }
  const database = localDatabase.current()
  const event = database.write(() =>
    database.create('PremiumEvent', { eventId: 3001, mallId: 5, ...texts, ...inLists }),
  )
  const bookmarks = () => [
    eventDBHelper.hasBookMark(3001, EVENT_TYPE_PREMIUM),
    PointCashRewardService.checkPointCashRewardIsBookmarked(3001),
  ]
  PointCashRewardService.recordBookmarkPointCashReward({ objectId: '3001' })
  await answered(toggleEventBookmark(event))
  expect(bookmarks()).toEqual([true, true])
  await answered(toggleEventBookmark(event))
  expect(bookmarks()).toEqual([false, false])
})
