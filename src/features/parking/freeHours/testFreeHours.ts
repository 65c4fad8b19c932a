import { startEmptyDatabase } from '@/core/database/localDatabase'
import { startTestStore } from '@/core/testStore'
import { createCarInfo, type FreeHoursParams } from '@/features/parking/car/carInfo'
import { parking } from '@/features/parking/feature'
import { parkingService } from '@/features/parking/service/parkingService'
import { parkedCar } from '@/features/parking/testParkedCar'
import { parkingDBHelper } from '@/features/parking/vacancies/parkingDBHelper'

/** For tests: the parameters of the pages for free hours. */
export const freeHoursPage: FreeHoursParams = {
  carInfo: createCarInfo(parkedCar),
  parkedCarIndex: 0,
  redeemHoursList: [
    { giftId: 300, carParkRedeemHours: 1, carParkMinSpendingAmount: 300 },
    { giftId: 600, carParkRedeemHours: 2, carParkMinSpendingAmount: 600 },
  ],
  callback: jest.fn(),
}

/** For tests: a member with a parked car. */
export function startFreeHours() {
  startEmptyDatabase()
  jest.spyOn(parkingDBHelper, 'fetchMallParkingFromServer').mockResolvedValue(true)
  jest.spyOn(parkingService, 'getCarPlateList').mockResolvedValue({ lpnList: [] })
  return startTestStore(parking, {
    loginInfo: { login: { content: 'token' } },
    memberProfile: {
      memberProfile: {
        content: { memberId: 7, bonusPointsBalance: [{ balance: 400, expiryDate: '2027-12-31' }] },
      },
    },
    receiptStatus: { filter: { categories: [] } },
    settings: { vipLanguage: 'eng' },
  })
}
