import type { Shop } from '@/core/database/records'
import { clearLoginData, markAsLate } from '@/core/session/memberSlice'
import type { PickupOrder } from '../partner/partnerReplies'
import { bookingCancel, liveBooking } from './bookingActions'
import { actionCreators } from './diningActions'
import { diningReducer } from './diningReducer'
import { initialState } from './diningState'
import {
  bookmarkToggle,
  diningDirectory,
  diningFilter,
  nearbyLists,
  shopRewards,
} from './listActions'
import { queueDetail } from './queueActions'
import { pickupList, pickupOrders } from './recordActions'

const shop = (id: number, mall_id = 5, vittly = 0) =>
  ({ id, mall_id, vittly, isbookmark: false }) as Shop
const reduce = (state = initialState, ...actions: Parameters<typeof diningReducer>[1][]) =>
  actions.reduce((before, action) => diningReducer(before, action), state)

test('the creators fill in what a screen leaves out', () => {
  expect(actionCreators.searchDining().payload).toEqual({ searchKeyword: '' })
  const ticket = actionCreators.submitDiningTicket({} as never, 'eng', 'ios')
  expect(ticket.payload).toMatchObject({ shouldCancelCurrentQueue: false, currentQueueId: null })
})

test('a bookmark is turned over in every list, and leaves the bookmarked shops', () => {
  const lists = { directory: [shop(1), shop(2)], bookmarkedShops: [shop(1), shop(2)] }
  const row = { ...shop(99), rId: 7 }
  const nearbyData = [{ nearbyMallInfo: { mallId: 5 }, items: [shop(1)] }]
  const before = { ...initialState, ...lists, diningData: [row], nearbyData }
  const after = reduce(before, bookmarkToggle.loaded(shop(1, 5, 7)))
  const marks = (shops: readonly Shop[]) => shops.map(({ isbookmark }) => isbookmark)
  expect(marks(after.directory)).toEqual([true, false])
  expect(marks(after.diningData)).toEqual([true])
  expect(marks(after.nearbyData[0]!.items)).toEqual([true])
  expect(after.bookmarkedShops.map(({ id }) => id)).toEqual([2])

  // The strip of new shops renders again with the list of nearby malls, even if that is empty.
  const empty = reduce(initialState, bookmarkToggle.loaded(shop(1)))
  expect(empty.nearbyData).not.toBe(initialState.nearbyData)
})

test('a cancelled booking shows as such, known or not', () => {
  const cancel = (revId: number) =>
    bookingCancel.loaded({ mallId: 5, revId, cancelBookingResponse: {} })
  const myReservationDetail = { name: 'HO' } as never
  const bookingDetails = { '5_1': { status: 1, myReservationDetail } }
  const after = reduce({ ...initialState, bookingDetails }, cancel(1), cancel(2))
  expect(after.bookingDetails).toEqual({
    '5_1': { status: -2, myReservationDetail },
    '5_2': { status: -2 },
  })
})

test('a search narrows the directory and the nearby malls, and keeps the chosen order', () => {
  const food = {
    groupId: 1,
    categories: [{ id: 30, name: { en: 'Soup', tc: '', sc: '' }, selected: true }],
  }
  const groups = [{ ...food, isAllSelected: true }]
  const chosen = [
    { groupId: 1, isAllSelected: false, categories: [{ id: 30, name: 'Soup', selected: false }] },
  ]
  const filter = { mallId: 1, sortIndex: 2, filterGroups: chosen, searchKeyword: 'tea' }
  const nearbyData = [5, 6].map(mallId => ({ nearbyMallInfo: { mallId }, items: [] }))
  const before = { ...initialState, nearbyData }
  const after = reduce(
    before,
    diningDirectory.loaded({ directory: [], filterGroups: groups }),
    actionCreators.requestFilterDirectory(filter),
    diningFilter.loaded({ directory: [shop(1, 6), shop(2, 7)] }),
  )
  expect(after).toMatchObject({ searchKeyword: 'tea', directoryFilter: { sortIndex: 2 } })
  expect(after.directoryFilter.filterGroups[0]).toMatchObject({
    isAllSelected: false,
    categories: [{ id: 30, selected: false, name: { en: 'Soup' } }],
  })
  expect(after.nearbyData.map(({ items }) => items.length)).toEqual([0, 1])
  expect(
    reduce(after, diningDirectory.loaded({ directory: [], filterGroups: groups })).directoryFilter
      .sortIndex,
  ).toBe(2)
})

test('the groups of the nearby malls belong to the directory that was asked for', () => {
  const filterGroups = [{ groupId: 9, isAllSelected: true, categories: [] }]
  const answer = { nearbyData: [], filterGroups }
  const food = reduce(
    initialState,
    nearbyLists.loaded({ ...answer, diningType: 'DINING_DIRECTORY' }),
  )
  expect(food.directoryFilter.filterGroups).toEqual(filterGroups)
  expect(food.shoppingDataFilter).toEqual(initialState.shoppingDataFilter)
  const queue = nearbyLists.loaded({ ...answer, diningType: 'DINING_TICKET_NOW' })
  expect(reduce(initialState, queue).directoryFilter).toEqual(initialState.directoryFilter)
})

test('a failure stays while a list or queue is asked for again and again', () => {
  const failed = reduce(initialState, queueDetail.failed('offline'))
  expect(failed).toMatchObject({ isLoading: false, error: 'offline' })
  expect(reduce(failed, actionCreators.fetchTicketNowDetail(5, 1, 1, 7)).error).toBe('offline')
  expect(reduce(failed, actionCreators.dining(5, 'DINING_TICKET_NOW')).error).toBe('offline')
  expect(reduce(failed, actionCreators.checkDuplicateTicket(5, 7)).error).toBeNull()
  expect(reduce(failed, liveBooking.failed('late')).error).toBe('late')
})

test('each mall has its own list of meals to pick up', () => {
  const load = (mallId: number) => pickupList.loaded({ pickupData: { mallId, restaurants: [] } })
  const after = reduce(
    initialState,
    load(5),
    load(6),
    actionCreators.fetchPickupList(6),
    pickupList.failed({ mallId: 7, error: 'offline' }),
  )
  expect(after.pickupDatas).toEqual({ 5: [], 6: null, 7: null })
})

test('the next member sees no meals of the last one, and still the tickets of the phone', () => {
  const orders = () => pickupOrders.loaded({ myPickupData: [{ orderNo: '1' } as PickupOrder] })
  const myRecords = [{ id: 't1' }] as never
  const left = reduce({ ...initialState, myRecords }, orders(), clearLoginData())
  expect(left).toMatchObject({ myPickupData: [], myRecords: [{ id: 't1' }] })
  const late = orders()
  markAsLate(late)
  expect(reduce({ ...left, isLoading: true }, late)).toMatchObject({
    myPickupData: [],
    isLoading: false,
  })
})

test('rewards are on their way until all malls that were asked for have answered', () => {
  const answer = shopRewards.loaded({ shoppingRewardData: {} })
  const asked = reduce(
    initialState,
    actionCreators.fetchDirectoryShopReward([1]),
    actionCreators.fetchDirectoryShopReward([5]),
    answer,
  )
  expect(asked.listLoads.shoppingRewardData?.status).toBe('loading')
  expect(reduce(asked, answer).listLoads.shoppingRewardData?.status).toBe('loaded')
})
