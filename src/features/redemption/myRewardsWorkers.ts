import { localDatabase } from '@/core/database/localDatabase'
import { requestWorker } from '@/core/requestWorker'
import { clearLoginData } from '@/core/session/memberSlice'
import { isStillLoggedIn } from '@/core/session/session'
import { worker } from '@/core/workers'
import { actionCreators, couponUse, myRewardHistory, myRewardsClearing } from './myRewardsActions'

const loadService = async () =>
  (await import('@/features/rewards/catalogue/rewardsService')).rewardsService
/** Loaded with the first reply, to keep the app's start small. */
const loadRecords = async () => (await import('./older/myRewardDBHelper')).myRewardDBHelper

async function mirrorHistory({
  payload: { loginToken },
}: ReturnType<typeof myRewardHistory.request>) {
  const service = await loadService()
  const records = await loadRecords()
  // After a logout, the rewards of the former member are not stored.
  const isToBeKept = async ({ status }: { status: string }) =>
    status === 'S000' && (await isStillLoggedIn(loginToken))

  const gifts = await service.giftRedemptionHistory(loginToken)
  if (await isToBeKept(gifts)) records.saveGiftHistory(gifts)
  const coupons = await service.couponRedemptionHistory(loginToken)
  if (await isToBeKept(coupons)) records.saveCouponHistory(coupons)
  return gifts
}

async function submitUse({ payload }: ReturnType<typeof couponUse.request>) {
  const { loginToken, sPassword, transactionId } = payload
  const service = await loadService()
  const records = await loadRecords()
  const { takeCoupon } = await import('./giftWallet/takeCoupon')
  const ask = () => service.couponUse(loginToken, sPassword, transactionId)
  const reply = await takeCoupon(ask, loginToken, transactionId)
  if (reply.status === 'S000') records.saveCouponUse(reply, transactionId)
  return reply
}

export const myRewardsWorkers = [
  requestWorker('question', myRewardHistory, mirrorHistory, { anyStatus: true }),
  requestWorker('order', myRewardsClearing, () => localDatabase.forget('MyReward')),
  worker(clearLoginData, (_logout, { dispatch }) => dispatch(actionCreators.clearMyRewards())),
]

export const couponUseWorkers = [requestWorker('order', couponUse, submitUse)]
