import { requestWorker } from '@/core/requestWorker'
import { worker } from '@/core/workers'
import {
  areGiftsRefused,
  createOrderedBonusPointsData,
} from '@/features/parking/rules/parkingGifts'
import {
  getRedeemStatusFromCode,
  PARKING_REDEEM_OTHER_ERRORS,
} from '@/features/parking/rules/redeemStatus'
import { loadParkingService } from '@/features/parking/service/loadParkingService'
import {
  bonusPointRedemption,
  type BonusPointRedemptionOutcome,
  bonusPointsData,
} from './bonusPointsRedemptionActions'

type Redemption = ReturnType<typeof bonusPointRedemption.request>['payload']

async function redeem(redemption: Redemption): Promise<BonusPointRedemptionOutcome> {
  const service = await loadParkingService()
  const { status, freeHrTill = '' } = redemption.validationStatus
    ? await service.contactlessGiftreservebybonuspoint(redemption)
    : await service.contactGiftreservebybonuspoint(redemption)
  return { status: getRedeemStatusFromCode(status), freeHrTill }
}

export const bonusPointsRedemptionWorkers = [
  requestWorker(
    'question',
    bonusPointsData,
    async ({ payload }) =>
      (await loadParkingService()).getGiftList({ ...payload, redeemType: 'B' }),
    {
      read: reply => createOrderedBonusPointsData(reply.content.giftList),
      isRefused: areGiftsRefused,
    },
  ),
  worker(bonusPointRedemption.request, async ({ payload }, { dispatch }) => {
    const outcome = await redeem(payload).catch((error: unknown): BonusPointRedemptionOutcome => ({
      status: PARKING_REDEEM_OTHER_ERRORS,
      error,
    }))
    return dispatch(bonusPointRedemption.finished(outcome))
  }),
]
