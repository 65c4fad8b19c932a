import { membersHeader } from '@/core/headers'
import { request, type ResponseEnvelope } from '@/core/request'
import { store } from '@/core/state'
import { urls } from '@/core/urls'
import type { PointCashReward, RewardType } from './pointCashRewardUtil'

export type FlashDeal = PointCashReward & { rewardId: string; rewardType: RewardType }

export const FlashDealService = {
  /** The flash deals of a mall, 0 standing for all malls. */
  async postFlashDealRequest(
    mallId: number | string,
  ): Promise<ResponseEnvelope<{ flashDealList?: FlashDeal[] } | null>> {
    const { vipLanguage } = store.getState().settings
    const url = `${urls.membersBaseUrl}/${vipLanguage}/reward/flashdeallist`
    return request({ method: 'POST', url, headers: membersHeader, data: { mallId } })
  },
}
