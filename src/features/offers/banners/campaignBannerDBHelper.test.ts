import { localDatabase, startEmptyDatabase } from '@/core/database/localDatabase'
import { clearLastRefreshTime } from '@/core/database/refreshTimes'
import { i18n } from '@/core/language/i18n'
import type { LongLanguageCode } from '@/core/language/languageCodes'
import { read } from '@/core/requests/readers'
import { campaignBannerDBHelper } from './campaignBannerDBHelper'
import { bannerList, campaignBannersService } from './campaignBannersService'

const fetchList = jest.spyOn(campaignBannersService, 'fetchList')

const answer = (content: object | null) =>
  fetchList.mockResolvedValue(read(bannerList, { status: 'S000', content }))

function publish(...ids: number[]) {
  // Banners with higher ids are shown earlier. Those with odd ids are tips, the others are on the home page.
  const campaignBannerList = ids.map(id => ({
    campaignBannerId: id,
    displayOrder: -id,
    showInEarn: id % 2 === 1,
    showInHome: id % 2 === 0,
  }))
  answer({ campaignBannerList })
}

/** Requests an unknown banner, which loads the list in this language. */
async function refresh(vipLanguage: LongLanguageCode, ...ids: number[]) {
  publish(...ids)
  expect(await campaignBannerDBHelper.fetchCampaignBannerDetail(999, vipLanguage)).toBeNull()
  const banners = localDatabase.current().objects('CampaignBanner')
  return banners.map(banner => `${banner.vipLanguage} ${banner.id}`).sort()
}

beforeEach(() => {
  startEmptyDatabase()
  fetchList.mockReset()
})

test('each banner has one record, which follows the list that named it last', async () => {
  expect(await refresh('eng', 1, 2, 3)).toEqual(['eng 1', 'eng 2', 'eng 3'])
  const { toggleEarnBookmark } = campaignBannerDBHelper
  for (const id of [1, 2, 3]) toggleEarnBookmark(id)
  expect(await refresh('tch', 2)).toEqual(['eng 1', 'eng 3', 'tch 2'])
  expect(await refresh('eng', 3)).toEqual(['eng 3', 'tch 2'])
  expect(await refresh('eng')).toEqual(['eng 3', 'tch 2'])
  expect(toggleEarnBookmark(2).isEarnBookmark).toBe(false)
  expect(() => toggleEarnBookmark(1)).toThrow('could not be found')
})

test('banners in a language that was left take none of the new one away', async () => {
  let answerLate = () => {}
  publish(2)
  const reply = await campaignBannersService.fetchList('eng')
  fetchList.mockReturnValueOnce(new Promise(resolve => (answerLate = () => resolve(reply))))
  const former = campaignBannerDBHelper.fetchWhatsOns('eng')
  i18n.locale = 'tc'
  await campaignBannerDBHelper.fetchWhatsOns('tch')
  answerLate()
  await former
  expect(await campaignBannerDBHelper.fetchWhatsOns('tch')).toMatchObject([{ id: 2 }])
  i18n.locale = 'en'
})

test('every use has its banners and bookmarks, and one list serves them all', async () => {
  const { fetchWhatsOns, fetchEarns, fetchHomeWhatsOn } = campaignBannerDBHelper
  publish(1, 2, 3, 4)
  const idsOf = (banners: { id: number }[]) => banners.map(({ id }) => id)
  expect(idsOf(await fetchHomeWhatsOn('eng'))).toEqual([4, 2])
  expect(idsOf(await fetchEarns('eng'))).toEqual([3, 1])
  expect(idsOf(await fetchWhatsOns('eng'))).toEqual([1, 2, 3, 4])
  expect(idsOf(await fetchWhatsOns('eng', false, [4, 2]))).toEqual([2, 4])
  expect(idsOf(await fetchEarns('eng', false, [4, 1]))).toEqual([1])
  expect(fetchList).toHaveBeenCalledTimes(1)

  campaignBannerDBHelper.toggleEarnBookmark(1)
  campaignBannerDBHelper.toggleWhatsOnBookmark(2)
  expect(idsOf(await fetchEarns('eng', true))).toEqual([1])
  expect(idsOf(await fetchWhatsOns('eng', true))).toEqual([2])

  clearLastRefreshTime('CampaignBanner', ['eng'])
  fetchList.mockRejectedValue(new Error('offline'))
  expect(idsOf(await fetchEarns('eng'))).toEqual([3, 1])
  await expect(fetchHomeWhatsOn('eng')).rejects.toThrow('offline')
})

test('a banner needs its number alone, and one without it costs the others nothing', async () => {
  const { fetchWhatsOns } = campaignBannerDBHelper
  const sparse = { campaignBannerId: '7', title: null, displayOrder: null, endDate: 'soon' }
  const dated = { campaignBannerId: 8, title: 2027, endDate: '2027-01-02 10:30:00.0' }
  answer({ campaignBannerList: [null, { title: 'Lost' }, sparse, dated] })
  expect(await fetchWhatsOns('eng')).toMatchObject([
    { id: 7, title: '', endDate: null },
    { id: 8, title: '2027', endDate: new Date(2027, 0, 2, 10, 30) },
  ])
  clearLastRefreshTime('CampaignBanner', ['eng'])
  answer({ campaignBannerList: [null] })
  expect(await fetchWhatsOns('eng')).toHaveLength(2)
})
