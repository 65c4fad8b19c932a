import { getPointCashRewardTypeByPointCashRewardId } from '@/features/rewards/pointCashRewardUtil/rewardKinds'
import { PointCashRewardService } from './pointCashRewardService'

export async function findReward(rewardId: string) {
  const reply = await PointCashRewardService.postPointCashRewardDetailRequest(
    rewardId,
    getPointCashRewardTypeByPointCashRewardId(rewardId),
  )
  return reply.status === 'S000' ? reply.content.result : null
}
