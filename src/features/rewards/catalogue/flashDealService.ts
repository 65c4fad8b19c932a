import { memberUrl } from '@/core/member/memberUrl'
import { memberProfileHeader, membersHeader } from '@/core/requests/headers'
import { anything, listOrNone, optional, shape } from '@/core/requests/readers'
import { envelope, request } from '@/core/requests/request'
import { getStorage, setStorageForItem } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { rewardRecord } from '@/features/rewards/pointCashRewardUtil/rewardRecord'
import { BookmarkedFlashDealDBHelper } from './BookmarkedFlashDealDBHelper'

const flashDeals = optional(shape({ flashDealList: listOrNone(rewardRecord) }))

/** In milliseconds, as a purchase has to wait for the campaign. */
const CAMPAIGN_TIMEOUT = 10_000

export const FlashDealService = {
  retrieveBookmarkedFlashDeal: BookmarkedFlashDealDBHelper.getBookmarkedBookmarkedFlashDealIdList,
  recordBookmarkFlashDeal: BookmarkedFlashDealDBHelper.updateBookmarkedFlashDeal,
  checkFlashDealIsBookmarked(id: string): boolean {
    const records = BookmarkedFlashDealDBHelper.getBookmarkedBookmarkedFlashDealIdList()
    return records.some(({ objectId }) => objectId === id)
  },

  /** "true" or "false", and null before it was ever stored. */
  checkIsIgnoreFlashDealCampaignChecking: (): Promise<string | null> =>
    getStorage(storageKeys.IGNORE_CHECK_FLASH_DEAL_CAMPAIGN),
  async updateIsIgnoreFlashDealCampaignChecking(isIgnored: boolean) {
    const stored = setStorageForItem(storageKeys.IGNORE_CHECK_FLASH_DEAL_CAMPAIGN, isIgnored)
    await stored.catch(() => undefined)
  },

  /** The member's current discount on flash deals. The callers only need to know whether there is one. */
  async getFlashDealCampaignDetail(token: string) {
    const url = memberUrl('cashreward/cashcampaigndetail')
    const headers = memberProfileHeader(token)
    const options = { customTimeout: CAMPAIGN_TIMEOUT }
    return request({ method: 'POST', url, headers }, envelope(anything), options)
  },
  /** The flash deals of a mall; 0 stands for all malls. */
  async postFlashDealRequest(mallId: number | string) {
    const url = memberUrl('reward/flashdeallist')
    const headers = membersHeader
    const data = { mallId }
    const record = { method: 'POST', url, headers, data } as const
    return request(record, envelope(flashDeals))
  },
}
