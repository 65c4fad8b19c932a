import { getPointCashRewardTypeByPointCashRewardId } from '@/features/rewards/pointCashRewardUtil/rewardKinds'
import { PointCashRewardService } from './pointCashRewardService'

/** The reward of an id, as it is now. */
export async function findReward(rewardId: string) {
  const reply = await PointCashRewardService.postPointCashRewardDetailRequest(
    rewardId,
    getPointCashRewardTypeByPointCashRewardId(rewardId),
  )
  return reply.status === 'S000' ? reply.content.result : null
}
