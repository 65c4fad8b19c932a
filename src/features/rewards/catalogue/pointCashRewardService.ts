import { memberUrl } from '@/core/member/memberUrl'
import { membersHeader } from '@/core/requests/headers'
import { request, type ResponseEnvelope } from '@/core/requests/request'
import type { PointCashRewardRecord } from '@/features/rewards/pointCashRewardUtil/rewardRecord'
import type { RewardType } from '@/features/rewards/pointCashRewardUtil/rewardTypes'

export const PointCashRewardService = {
  async postPointCashRewardDetailRequest(
    rewardId: string,
    rewardType: RewardType,
  ): Promise<ResponseEnvelope<{ result?: PointCashRewardRecord | null } | null>> {
    const url = memberUrl('reward/detail')
    const data = { rewardId, rewardType }
    return request(
      { method: 'POST', url, headers: membersHeader, data },
      { ignoreStatusCheck: true },
    )
  },
}
