import { answered } from '@/core/runWorkers'
import { useAppDispatch } from '@/core/state'
import type { CarInfo } from '@/features/parking/car/carInfo'
import { useFreeHours } from '@/features/parking/freeHours/useFreeHours'
import { parkingReceiptUploadActions, spendingRedemption } from './parkingReceiptUploadActions'

export function useSpendingRedemption(car: CarInfo) {
  const dispatch = useAppDispatch()
  const take = useFreeHours(car, 'redeemedMins')
  return (...redemption: Parameters<typeof parkingReceiptUploadActions.receiptUploadSubmit>) =>
    take(async () => {
      const answer = await answered(
        dispatch(parkingReceiptUploadActions.receiptUploadSubmit(...redemption)),
      )
      if (!spendingRedemption.finished.match(answer)) return undefined
      const { redemptionStatus: status, freeHrTill, error } = answer.payload
      return { status, freeHrTill, error }
    })
}
