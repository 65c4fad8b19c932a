import { localDatabase, startEmptyDatabase } from '@/core/database/localDatabase'
import type { LongLanguageCode } from '@/core/language/languageCodes'
import { campaignBannerDBHelper } from './campaignBannerDBHelper'
import { campaignBannersService } from './campaignBannersService'

const fetchList = jest.spyOn(campaignBannersService, 'fetchList')

/** Asks for a banner that no list has, which fetches the list of the language. */
async function refresh(vipLanguage: LongLanguageCode, ...ids: number[]) {
  const rest = { displayOrder: 1, showInEarn: false, showInHome: true }
  const campaignBannerList = ids.map(campaignBannerId => ({ campaignBannerId, ...rest }))
  fetchList.mockResolvedValue({ status: 'S000', message: '', content: { campaignBannerList } })
  expect(await campaignBannerDBHelper.fetchCampaignBannerDetail(999, vipLanguage)).toBeNull()
  const banners = localDatabase.current().objects('CampaignBanner')
  return banners.map(banner => `${banner.vipLanguage} ${banner.id}`).sort()
}

test('each banner has one record, which follows the list that named it last', async () => {
  startEmptyDatabase()
  expect(await refresh('eng', 1, 2, 3)).toEqual(['eng 1', 'eng 2', 'eng 3'])
  const database = localDatabase.current()
  database.write(() => database.objects('CampaignBanner').update({ isEarnBookmark: true }))
  expect(await refresh('tch', 2)).toEqual(['eng 1', 'eng 3', 'tch 2'])
  expect(await refresh('eng', 3)).toEqual(['eng 3', 'tch 2'])
  expect(await refresh('eng')).toEqual(['eng 3', 'tch 2'])
  expect(database.objects('CampaignBanner').filter({ isEarnBookmark: true })).toHaveLength(2)
})
