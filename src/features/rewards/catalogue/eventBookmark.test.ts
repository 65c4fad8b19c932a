import { localDatabase, startEmptyDatabase } from '@/core/database/localDatabase'
import { answered } from '@/core/runWorkers'
import { startTestStore } from '@/core/testStore'
import { toggleEventBookmark } from '@/features/events/bookmarks/eventBookmark'
import { actionCreators } from '@/features/events/eventActions'
import { events } from '@/features/events/feature'
import { EVENT_TYPE_PREMIUM, eventDBHelper } from '@/features/events/records/eventDBHelper'
import { eventService } from '@/features/events/records/eventService'
import { rewards } from '@/features/rewards/feature'
import { bookmarkedPointCashRewardDBHelper } from './bookmarkedPointCashRewardDBHelper'
import { PointCashRewardService } from './pointCashRewardService'

const texts = { name: '', description: '', tnc: '', image: '', status: 'A' }
const eventList = [{ eventId: 3001, mallId: 5, ...texts }]
const fetchPremiumEvents = jest.spyOn(eventService, 'fetchPremiumEvents')
fetchPremiumEvents.mockResolvedValue({ status: 'S000', message: '', content: { eventList } })

let store: ReturnType<typeof startTestStore>
beforeEach(() => {
  startEmptyDatabase()
  store = startTestStore([events, rewards])
})

const loadEvents = () => answered(store.dispatch(actionCreators.fetchPremiumEvents(5, 'eng')))
const listed = () => store.getState().premiumEvents.events[0]!
const toggleAmongEvents = () => answered(toggleEventBookmark(listed()))
const toggleAmongRewards = () =>
  PointCashRewardService.recordBookmarkPointCashReward({ objectId: '3001' })

/** The bookmark in the list of events, in the stored event, and among the stored rewards. */
const bookmarks = () => [
  listed().isbookmark,
  eventDBHelper.hasBookMark(3001, EVENT_TYPE_PREMIUM),
  PointCashRewardService.checkPointCashRewardIsBookmarked(3001),
]
const everywhere = [true, true, true]
const nowhere = [false, false, false]

test('an event has the same bookmark among the events and among the rewards', async () => {
  await loadEvents()
  await toggleAmongEvents()
  expect(bookmarks()).toEqual(everywhere)
  toggleAmongRewards()
  expect(bookmarks()).toEqual(nowhere)
  toggleAmongRewards()
  expect(bookmarks()).toEqual(everywhere)
  await toggleAmongEvents()
  expect(bookmarks()).toEqual(nowhere)
})

test('an event that comes after its bookmark has it, and keeps what becomes of it', async () => {
  toggleAmongRewards()
  await loadEvents()
  expect(bookmarks()).toEqual(everywhere)
  await toggleAmongEvents()
  await loadEvents()
  expect(bookmarks()).toEqual(nowhere)
})

test('where only the rewards know of a bookmark, the event gets it, too', async () => {
  await loadEvents()
  bookmarkedPointCashRewardDBHelper.updateBookmarkedPointCashReward({ objectId: '3001' })
  await toggleAmongEvents()
  expect(bookmarks()).toEqual(everywhere)
})

test('a bookmark that the older catalogue does not know goes with that of the event', async () => {
  const database = localDatabase.current()
  database.write(() => void database.create('BookmarkedPointCashReward', { objectId: '3001' }))
  await loadEvents()
  expect(bookmarks()).toEqual(everywhere)
  await toggleAmongEvents()
  expect(bookmarks()).toEqual(nowhere)
})
