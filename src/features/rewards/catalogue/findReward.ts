import { getPointCashRewardTypeByPointCashRewardId } from '@/features/rewards/pointCashRewardUtil/rewardKinds'
import { PointCashRewardService } from './pointCashRewardService'

/** The current data of the reward with this id. */
export async function findReward(rewardId: string) {
  const reply = await PointCashRewardService.postPointCashRewardDetailRequest(
    rewardId,
    getPointCashRewardTypeByPointCashRewardId(rewardId),
  )
  return reply.status === 'S000' ? reply.content.result : null
}
