import { storeLoadedList } from '@/core/database/loadedLists'
import { localDatabase } from '@/core/database/localDatabase'
import type { Records } from '@/core/database/records'
import { saveLastRefreshTime } from '@/core/database/refreshTimes'
import type { LongLanguageCode } from '@/core/language/languageCodes'
import { createDateObjFromString } from '@/core/values/dateWindows'
import { type CampaignBannerEntry, campaignBannersService } from './campaignBannersService'

export type CampaignBanner = Records['CampaignBanner']

/** The record of a banner without its bookmarks. */
function readBanner(entry: CampaignBannerEntry, vipLanguage: LongLanguageCode) {
  return {
    id: entry.campaignBannerId,
    title: entry.title || '',
    thumbnail: entry.thumbnail || '',
    imagePath: entry.image || '',
    description: entry.description || '',
    link: entry.link || '',
    type: entry.type || '',
    status: entry.status || '',
    startDate: createDateObjFromString(entry.startDate),
    endDate: createDateObjFromString(entry.endDate),
    onlineDate: createDateObjFromString(entry.onlineDate),
    offlineDate: createDateObjFromString(entry.offlineDate),
    displayOrder: entry.displayOrder,
    showInEarn: entry.showInEarn,
    showInHome: entry.showInHome,
    vipLanguage,
    isDeleted: false,
  }
}

/** Replaces the banners of one language. An empty list leaves them as they were. */
async function refreshBanners(vipLanguage: LongLanguageCode) {
  const { content } = await campaignBannersService.fetchList(vipLanguage)
  const entries = content?.campaignBannerList ?? []
  if (entries.length === 0) return
  const read = (entry: CampaignBannerEntry) => readBanner(entry, vipLanguage)
  if (!storeLoadedList('CampaignBanner', { vipLanguage }, entries, read)) return
  saveLastRefreshTime('CampaignBanner', vipLanguage)
}

/** There is one record for a banner, in the language of the list that brought it last. */
function findBanner(id: number, vipLanguage: LongLanguageCode): CampaignBanner | null {
  const banner = localDatabase.current().objectForPrimaryKey('CampaignBanner', id)
  return banner?.vipLanguage === vipLanguage ? banner : null
}

export const campaignBannerDBHelper = {
  /** Looks the banner up, also in the programme's list when it is not stored yet. */
  async fetchCampaignBannerDetail(
    id: number,
    vipLanguage: LongLanguageCode,
  ): Promise<CampaignBanner | null> {
    const stored = findBanner(id, vipLanguage)
    if (stored) return stored
    await refreshBanners(vipLanguage)
    return findBanner(id, vipLanguage)
  },
}
