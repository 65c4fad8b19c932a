import type { Feature } from '@/core/feature'
import { emptiedAtLogout } from '@/core/session/memberSlice'
import { lazyScreen } from '@/ui/lazyScreen'
import { onlinePaymentReducer } from './fee/onlinePaymentReducer'
import { onlinePaymentWorkers } from './fee/onlinePaymentWorkers'
import { bonusPointsRedemptionReducer } from './freeHours/bonusPointsRedemptionReducer'
import { bonusPointsRedemptionWorkers } from './freeHours/bonusPointsRedemptionWorkers'
import { freeHoursRoutes } from './freeHours/freeHoursRoutes'
import { memberParkingReducer } from './member/memberParkingReducer'
import { memberParkingWorkers } from './member/memberParkingWorkers'
import { parkingGiftListReducer } from './receipts/parkingGiftListReducer'
import {
  imageUploadReducer,
  receiptUploadReducer,
  shopListReducer,
} from './receipts/parkingReceiptReducers'
import {
  imageUploadWorkers,
  parkingGiftListWorkers,
  receiptUploadWorkers,
  shopListWorkers,
} from './receipts/parkingReceiptWorkers'
import { carInfoInputWorkers } from './registration/carInfoInputWorkers'
import {
  carInputDataReducer,
  contactlessRegistrationReducer,
} from './registration/contactlessRegistrationReducer'
import { parkingSettingReducer } from './setting/parkingSettingReducer'
import { parkingSettingWorkers, vehicleDetailWorkers } from './setting/parkingSettingWorkers'
import { vehicleDetailReducer } from './setting/vehicleDetailReducer'
import { parkingVacanciesReducer } from './vacancies/parkingVacanciesReducer'
import { parkingVacanciesWorkers } from './vacancies/parkingVacanciesWorkers'

export const parking = {
  reducers: {
    BonusPointsRedemption: emptiedAtLogout(bonusPointsRedemptionReducer),
    ParkingReceiptImageUpload: emptiedAtLogout(imageUploadReducer),
    ParkingReceiptShopList: shopListReducer,
    ParkingReceiptUpload: emptiedAtLogout(receiptUploadReducer),
    carInputData: carInputDataReducer,
    contactlessRegistration: emptiedAtLogout(contactlessRegistrationReducer),
    memberParking: emptiedAtLogout(memberParkingReducer),
    onlinePayment: emptiedAtLogout(onlinePaymentReducer),
    parkingGiftList: parkingGiftListReducer,
    parkingSetting: emptiedAtLogout(parkingSettingReducer),
    parkingVacancies: parkingVacanciesReducer,
    vehicleDetail: emptiedAtLogout(vehicleDetailReducer),
  },
  workers: {
    BonusPointsRedemption: bonusPointsRedemptionWorkers,
    ParkingReceiptImageUpload: imageUploadWorkers,
    ParkingReceiptShopList: shopListWorkers,
    ParkingReceiptUpload: receiptUploadWorkers,
    carInputData: [],
    contactlessRegistration: carInfoInputWorkers,
    memberParking: memberParkingWorkers,
    onlinePayment: onlinePaymentWorkers,
    parkingGiftList: parkingGiftListWorkers,
    parkingSetting: parkingSettingWorkers,
    parkingVacancies: parkingVacanciesWorkers,
    vehicleDetail: vehicleDetailWorkers,
  },
  routes: {
    ...freeHoursRoutes,
    CarInfoInput: {
      screen: lazyScreen(() => import('./registration/CarInfoInputScreen'), 'CarInfoInputScreen'),
    },
    // Not part of any stack yet.
    CardLessParking: {
      screen: lazyScreen(
        () => import('./evCharger/CardLessParkingScreen'),
        'CardLessParkingScreen',
      ),
      stacks: [],
    },
    EvChargerBrowser: {
      screen: lazyScreen(
        () => import('./evCharger/EvChargerBrowserScreen'),
        'EvChargerBrowserScreen',
      ),
    },
    Parking: {
      screen: lazyScreen(() => import('./screen/ParkingScreen'), 'ParkingScreen'),
    },
    ParkingReceiptUpload: {
      screen: lazyScreen(
        () => import('./receipts/ParkingReceiptUploadScreen'),
        'ParkingReceiptUploadScreen',
        { loadNext: () => import('./freeHours/ParkingRedemptionSuccessScreen') },
      ),
    },
    VehicleDetail: {
      screen: lazyScreen(() => import('./setting/VehicleDetailScreen'), 'VehicleDetailScreen'),
    },
  },
} satisfies Feature
