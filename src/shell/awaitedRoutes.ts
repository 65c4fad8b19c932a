import type { ReactNode } from 'react'
import type { FreeHoursParams } from '@/features/parking/car/carInfo'
import type { RedeemChoice } from '@/features/parking/freeHours/checkReceiptsRedeemHour'

type FreeHoursPage = Pick<FreeHoursParams, 'carInfo' | 'callback'>

/**
 * Routes that are led to and have no screen yet, with the parameters that they get. Until then a page
 * says that more is coming. Each leaves this list for its feature together with its screen.
 */
export interface AwaitedRoutes {
  // Parking
  BonusPointsRedemption: FreeHoursPage
  BonusPointsRedeemConfirmation: {
    parkingInfo: FreeHoursParams['carInfo']
    callback: FreeHoursParams['callback']
  }
  SpendingRedemption: FreeHoursParams & {
    /** The member comes back from uploading a receipt. */
    uploadedReceipt?: boolean | null
  }
  SpendingRedemptionReview: Omit<FreeHoursParams, 'callback'> & { redeemObj: RedeemChoice }
  ParkingRedemptionSuccess: {
    successInfo: { countedHours: number; freeHrTill: string }
    renderPointBonusRegistrationResult?: () => ReactNode
  }
  EvChargerBrowser: { isEvChangerFromDeeplink?: boolean; title: string }
}

declare module '@/core/navigation' {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type
  interface RouteParams extends AwaitedRoutes {}
}
