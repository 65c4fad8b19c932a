import { localDatabase, startEmptyDatabase } from '@/core/database/localDatabase'
import { read } from '@/core/requests/readers'
import { answered } from '@/core/runWorkers'
import { startTestStore } from '@/core/testStore'
import { offers } from '@/features/offers/feature'
import { actionCreators } from '@/features/offers/whatsOn/whatsOnPage'
import { bannerList, campaignBannersService } from './campaignBannersService'

test('a bookmark shows before the list behind it has come, and leaves the next promotion alone', async () => {
  startEmptyDatabase()
  const campaignBannerList = [1, 2].map(campaignBannerId => ({ campaignBannerId }))
  const reply = read(bannerList, { status: 'S000', content: { campaignBannerList } })
  const fetchList = jest.spyOn(campaignBannersService, 'fetchList').mockResolvedValue(reply)
  const store = startTestStore(offers)
  const shown = () => store.getState().memberWhatsOn.whatsOn
  const open = (id: number) =>
    answered(store.dispatch(actionCreators.getWhatsOnDetail(id, 'eng', false)))

  await open(1)
  const database = localDatabase.current()
  database.write(() => database.objects('LastRefreshTime').delete())
  let cutLine = () => {}
  fetchList.mockReturnValue(new Promise((_, reject) => (cutLine = () => reject(new Error()))))
  const bookmarked = answered(store.dispatch(actionCreators.toggleWhatsOnBookmark(1, 'eng', false)))
  await new Promise(resolve => setTimeout(resolve))
  expect(shown()).toMatchObject({ id: 1, isWhatsOnBookmark: true })

  await open(2)
  cutLine()
  expect(await bookmarked).toMatchObject({ payload: { whatsOns: [{ id: 1 }, { id: 2 }] } })
  expect(shown()).toMatchObject({ id: 2, isWhatsOnBookmark: null })

  // Of two taps the newest one wins, also where its list comes first.
  fetchList.mockReturnValueOnce(new Promise((_, reject) => (cutLine = () => reject(new Error()))))
  const tap = () => answered(store.dispatch(actionCreators.toggleWhatsOnBookmark(2, 'eng', false)))
  const first = tap()
  await tap()
  cutLine()
  await first
  expect(shown()).toMatchObject({ id: 2, isWhatsOnBookmark: false })
})
