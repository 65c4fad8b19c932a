import { answered } from '@/core/runWorkers'
import { useAppDispatch } from '@/core/state'
import type { CarInfo } from '@/features/parking/car/carInfo'
import { useFreeHours } from '@/features/parking/freeHours/useFreeHours'
import { parkingReceiptUploadActions, spendingRedemption } from './parkingReceiptUploadActions'

type Choice = Pick<
  Parameters<typeof parkingReceiptUploadActions.receiptUploadSubmit>[0],
  'giftId' | 'carParkRedeemHours' | 'transactionDate' | 'spendingTransactionIdList'
>

export function useSpendingRedemption(car: CarInfo) {
  const dispatch = useAppDispatch()
  const take = useFreeHours(car, 'redeemedMins')
  return (choice: Choice) =>
    take(async member => {
      const redemption = { ...car, lpn: car.carPlate, ...member, ...choice, autoCall: false }
      const request = parkingReceiptUploadActions.receiptUploadSubmit(redemption)
      const answer = await answered(dispatch(request))
      if (!spendingRedemption.finished.match(answer)) return undefined
      const { redemptionStatus: status, freeHrTill, error } = answer.payload
      return { status, freeHrTill, error }
    })
}
