import { startEmptyDatabase } from '@/core/database/localDatabase'
import type { Records } from '@/core/database/records'
import { answered } from '@/core/runWorkers'
import { startTestStore } from '@/core/testStore'
import { offers } from '@/features/offers/feature'
import { actionCreators as bookmarkActions } from './bookmarkedOfferActions'
import { actionCreators as offerActions } from './offerActions'
import {
  actionCreators as detailActions,
  bookmarkOnScreen,
  type BookmarkScreen,
} from './offerDetailActions'
import { offersDBHelper } from './offersDBHelper'

const makeOffer = (id: number, isBookmarked = false) =>
  ({ id, mall_id: 5, isBookmarked }) as Records['Offer']
const offerCategories = [3, 7].map(id => ({ id, name: { en: `${id}`, tc: '', sc: '' } }))
const fetchOffers = jest.spyOn(offersDBHelper, 'fetchOffers')
const filterOffers = jest.spyOn(offersDBHelper, 'fetchFromDBWithFilter')

let store: ReturnType<typeof startTestStore>
beforeEach(() => {
  startEmptyDatabase()
  store = startTestStore(offers)
  fetchOffers.mockResolvedValue({ offers: [makeOffer(1), makeOffer(2)], offerCategories })
})

const request = (action: ReturnType<typeof store.dispatch>) => answered(store.dispatch(action))
const listed = () => store.getState().offers.offers.map(({ id }) => id)

test('the offers of the mall that was chosen last stay, however late those of another come', async () => {
  let answerLate = () => {}
  fetchOffers.mockReturnValueOnce(
    new Promise(resolve => {
      answerLate = () => resolve({ offers: [makeOffer(9)], offerCategories: [] })
    }),
  )
  const late = request(offerActions.requestOffers([9]))
  await request(offerActions.requestOffers([5]))
  answerLate()
  await late
  expect(listed()).toEqual([1, 2])
})

test('a choice of order and categories holds until the next list', async () => {
  await request(offerActions.requestOffers([5]))
  filterOffers.mockReturnValue([makeOffer(2)])
  const categories = [{ id: 7, name: '7', selected: false }]
  const filterGroups = [{ groupId: 0, isAllSelected: false, categories }]
  await request(offerActions.requestFilterOffers({ mallIds: [5], sortIndex: 1, filterGroups }))
  const selected = () => {
    const [group] = store.getState().offers.filterGroups
    return group?.categories.map(category => category.selected)
  }
  expect(listed()).toEqual([2])
  expect([store.getState().offers.sortIndex, selected()]).toEqual([1, [true, false]])

  await request(offerActions.requestOffers([5]))
  expect([store.getState().offers.sortIndex, selected()]).toEqual([0, [true, true]])
})

test.each<{ onScreen: BookmarkScreen; list: boolean; detail: boolean; bookmarks: number[] }>([
  { onScreen: bookmarkOnScreen.offers, list: true, detail: false, bookmarks: [1, 2] },
  { onScreen: bookmarkOnScreen.bookmarkedOffers, list: true, detail: false, bookmarks: [2] },
  { onScreen: bookmarkOnScreen.detail, list: true, detail: true, bookmarks: [1, 2] },
])('a bookmark that changes on the screen "$onScreen"', async ({ onScreen, ...changed }) => {
  const bookmarked = [makeOffer(1), makeOffer(2)]
  jest.spyOn(offersDBHelper, 'fetchBookmarkedOffers').mockReturnValue(bookmarked)
  jest.spyOn(offersDBHelper, 'toggleBookmark').mockReturnValue({ isBookmarked: true })
  await request(offerActions.requestOffers([5]))
  await request(bookmarkActions.requestBookmarkedOffers())
  await request(detailActions.requestOfferDetail(1, 5, makeOffer(1)))

  await request(detailActions.requestToggleBookmark(1, onScreen))
  const { offerDetail, bookmarkedOffers } = store.getState()
  expect({
    list: store.getState().offers.offers[0]?.isBookmarked,
    detail: offerDetail.offer?.isBookmarked,
    bookmarks: bookmarkedOffers.offers.map(({ id }) => id),
  }).toEqual(changed)
})
