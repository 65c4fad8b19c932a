import { memberUrl } from '@/core/member/memberUrl'
import { memberProfileHeader, membersHeader } from '@/core/requests/headers'
import { request, type ResponseEnvelope } from '@/core/requests/request'
import { getStorage, setStorageForItem } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import type { FlashDealCampaign } from '@/features/rewards/flashDealUtil/flashDealPrices'
import type { PointCashRewardRecord } from '@/features/rewards/pointCashRewardUtil/rewardRecord'
import type { RewardType } from '@/features/rewards/pointCashRewardUtil/rewardTypes'
import { BookmarkedFlashDealDBHelper } from './BookmarkedFlashDealDBHelper'

type FlashDeal = PointCashRewardRecord & { rewardId: string; rewardType: RewardType }

/** A purchase waits for the campaign, but not for long. */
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

  /** What the member gets off flash deals at the moment. */
  async getFlashDealCampaignDetail(
    token: string,
  ): Promise<ResponseEnvelope<FlashDealCampaign | null>> {
    const url = memberUrl('cashreward/cashcampaigndetail')
    const headers = memberProfileHeader(token)
    return request({ method: 'POST', url, headers }, { customTimeout: CAMPAIGN_TIMEOUT })
  },
  /** The flash deals of a mall, 0 standing for all malls. */
  async postFlashDealRequest(
    mallId: number | string,
  ): Promise<ResponseEnvelope<{ flashDealList?: FlashDeal[] } | null>> {
    const url = memberUrl('reward/flashdeallist')
    return request({ method: 'POST', url, headers: membersHeader, data: { mallId } })
  },
}
