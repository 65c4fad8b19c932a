import { memberUrl } from '@/core/member/memberUrl'
import { membersHeader } from '@/core/requests/headers'
import { request, type ResponseEnvelope } from '@/core/requests/request'
import type { PointCashRewardRecord } from '@/features/rewards/pointCashRewardUtil/rewardRecord'
import type { RewardType } from '@/features/rewards/pointCashRewardUtil/rewardTypes'

type FlashDeal = PointCashRewardRecord & { rewardId: string; rewardType: RewardType }

export const FlashDealService = {
  /** The flash deals of a mall, 0 standing for all malls. */
  async postFlashDealRequest(
    mallId: number | string,
  ): Promise<ResponseEnvelope<{ flashDealList?: FlashDeal[] } | null>> {
    const url = memberUrl('reward/flashdeallist')
    return request({ method: 'POST', url, headers: membersHeader, data: { mallId } })
  },
}
