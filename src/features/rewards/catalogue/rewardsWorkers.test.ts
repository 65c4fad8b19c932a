import { localDatabase, startEmptyDatabase } from '@/core/database/localDatabase'
import { answered } from '@/core/runWorkers'
import { clearLoginData } from '@/core/session/memberSlice'
import { startTestStore } from '@/core/testStore'
import { rewards } from '@/features/rewards/feature'
import { rewardBookmarkDBHelper } from './rewardBookmarkDBHelper'
import { bookmarkedRewardList, rewardsActions } from './rewardsActions'
import type { CatalogueReply, RewardListParams } from './rewardsReplies'
import { rewardsService } from './rewardsService'

const { fetchRewards, fetchFeatureRewards, toggleBookmark, reserveGift } = rewardsActions

let store: ReturnType<typeof startTestStore>
beforeEach(() => {
  startEmptyDatabase()
  store = startTestStore(rewards)
})

const fetchList = jest.spyOn(rewardsService, 'fetchRewards')
const partOf = (startNum: number, category = 3): RewardListParams => {
  const kind = { rewardsType: 'all', sortType: 'rewards_date' } as const
  const categories = { giftCat: [category], ecouponCat: [category] }
  return { ...kind, ...categories, startNum, endNum: startNum + 5, minPoint: 0 }
}
const page = (start: number, ...ids: string[]): CatalogueReply => ({
  start_num: start,
  totalpages: 3,
  availableRewardCategory: [],
  rewardList: ids.map(rewardId => ({ rewardId, mallId: 5 })),
})
const featuredIds = () =>
  store.getState().rewards.featureRewards.map(item => 'rewardId' in item && item.rewardId)

test('pages follow each other, and a first one takes the place of all', async () => {
  const load = async (start: number, reply: CatalogueReply) => {
    fetchList.mockResolvedValueOnce(reply)
    await answered(store.dispatch(fetchFeatureRewards([5], partOf(start))))
    return [featuredIds(), store.getState().rewards.currentFeaturePageCount]
  }
  expect(await load(0, page(0, 'GG1'))).toEqual([['GG1'], 1])
  expect(await load(6, page(6, 'GG2'))).toEqual([['GG1', 'GG2'], 2])
  expect(await load(12, page(12, 'GG3'))).toEqual([['GG1', 'GG2', 'GG3'], 3])
  expect(await load(18, page(18))).toEqual([['GG1', 'GG2', 'GG3'], 3])
  expect(await load(18, page(0, 'GG4'))).toEqual([['GG4'], 1])

  fetchList.mockRejectedValueOnce('offline')
  const request = store.dispatch(fetchFeatureRewards([5], partOf(0)))
  expect(store.getState().rewards).toMatchObject({ featureRewards: [], isLoading: true })
  await answered(request)
  expect(store.getState().rewards).toMatchObject({ isLoading: false, error: 'offline' })
})

test('what comes late for another category is dropped', async () => {
  const replies: ((reply: CatalogueReply) => void)[] = []
  fetchList.mockImplementation(() => new Promise(resolve => replies.push(resolve)))
  const requests = [3, 4].map(category =>
    store.dispatch(fetchFeatureRewards([5], partOf(0, category))),
  )
  await new Promise(process.nextTick)
  replies[1]!(page(0, 'GG4'))
  await answered(requests[1]!)
  replies[0]!(page(0, 'GG3'))
  await answered(requests[0]!)
  expect(featuredIds()).toEqual(['GG4'])
})

test('an event of the catalogue keeps what its own list knows of it, and a toggle turns it over', async () => {
  const texts = { name: 'Jazz', description: '', tnc: '', image: '', status: 'A' }
  const event = { eventId: 3001, mallId: 5, ...texts }
  const database = localDatabase.current()
  const known = { isMallEvent: false, isHomeEvent: true, isMyMallsHomeEvent: false }
  database.write(() =>
    database.create('PremiumEvent', { ...event, ...known, isbookmark: true, eventSessionList: '' }),
  )
  fetchList.mockResolvedValueOnce({ ...page(0), rewardList: [event] })
  await answered(store.dispatch(fetchRewards([5], partOf(0))))
  const flags = { isbookmark: true, isHomeEvent: true, isMallEvent: true }
  expect(store.getState().rewards.rewards).toMatchObject([{ eventId: 3001, ...flags }])

  store.dispatch(toggleBookmark({ eventId: 3001, mallId: 5 }))
  // Synchronous, for pages that read it immediately.
  expect(rewardBookmarkDBHelper.fetchBookmarkByObjectIds(['3001'])).toHaveLength(1)
  await new Promise(process.nextTick)
  expect(store.getState().rewards.rewards).toMatchObject([{ isbookmark: false }])
})

const unavailable = 'Service currently unavailable. Please try again later.'
const refused = (message: string[]) => ({ status: 'F605', message, content: null })
test.each([
  { reply: refused(['No points left.', 'Sorry.']), status: 'F605', message: 'No points left.' },
  { reply: refused([]), status: 'F605', message: unavailable },
  { reply: null, status: 'E0000', message: unavailable },
])('a reservation answered with $reply fails with "$message"', async ({ reply, ...error }) => {
  const reserve = jest.spyOn(rewardsService, 'reserveGift')
  if (reply) reserve.mockResolvedValueOnce(reply)
  else reserve.mockRejectedValueOnce('offline')
  const body = { mallId: 5, id: 'GG1', isGift: true, qty: 1, password: '' }
  await answered(store.dispatch(reserveGift(body, 'token')))
  expect(store.getState().rewards.reserve).toEqual({ reservation: null, isLoading: false, error })
})

test('a reservation is nothing that the next member sees', async () => {
  const reply = { status: 'S000', message: '', content: null }
  jest.spyOn(rewardsService, 'reserveGift').mockResolvedValueOnce(reply)
  const body = { mallId: 5, id: 'GG1', isGift: true, qty: 1, password: '' }
  await answered(store.dispatch(reserveGift(body, 'token')))
  expect(store.getState().rewards.reserve.reservation).toEqual(reply)
  store.dispatch(clearLoginData())
  expect(store.getState().rewards.reserve.reservation).toBeNull()
})

const fetchBookmarked = jest.spyOn(rewardsService, 'fetchBookmarkedRewards')
test.each([
  { reply: { ...page(0, 'GG1'), status: 'S000' }, shown: 1, left: ['GG1'] },
  { reply: page(0, 'GG1'), shown: 1, left: ['GG1'] },
  { reply: { ...page(0), status: 'S000' }, shown: 0, left: ['GG1', 'GG2'] },
  { reply: { ...page(0, 'GG1'), status: 'F000' }, shown: 1, left: ['GG1', 'GG2'] },
])('after $reply the bookmarks that remain are those of $left', async ({ reply, shown, left }) => {
  for (const rewardId of ['GG1', 'GG2']) rewardBookmarkDBHelper.toggleBookmark({ rewardId })
  fetchBookmarked.mockResolvedValueOnce(reply)
  await answered(store.dispatch(bookmarkedRewardList.request(1)))
  expect(store.getState().bookmarkedRewards.rewards).toHaveLength(shown)
  expect(rewardBookmarkDBHelper.getBookmarkedRewardIdsList(1)).toEqual(left)
})

test('without bookmarks nobody is asked', async () => {
  fetchBookmarked.mockClear()
  await answered(store.dispatch(bookmarkedRewardList.request(5)))
  expect(fetchBookmarked).not.toHaveBeenCalled()
  expect(store.getState().bookmarkedRewards.isLoading).toBe(false)
})
