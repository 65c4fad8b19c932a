import { membersHeader } from '@/core/headers'
import { request, type ResponseEnvelope } from '@/core/request'
import { store } from '@/core/state'
import { urls } from '@/core/urls'
import type { PointCashReward, RewardType } from './pointCashRewardUtil'

export const PointCashRewardService = {
  async postPointCashRewardDetailRequest(
    rewardId: string,
    rewardType: RewardType,
  ): Promise<ResponseEnvelope<{ result?: PointCashReward | null } | null>> {
    const { vipLanguage } = store.getState().settings
    const url = `${urls.membersBaseUrl}/${vipLanguage}/reward/detail`
    const data = { rewardId, rewardType }
    return request(
      { method: 'POST', url, headers: membersHeader, data },
      { ignoreStatusCheck: true },
    )
  },
}
