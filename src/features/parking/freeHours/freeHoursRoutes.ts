import type { Feature } from '@/core/feature'
import { lazyScreen } from '@/ui/lazyScreen'

export const freeHoursRoutes = {
  BonusPointsRedemption: {
    screen: lazyScreen(
      () => import('./BonusPointsRedemptionScreen'),
      'BonusPointsRedemptionScreen',
    ),
    options: { gestureEnabled: false },
  },
  BonusPointsRedeemConfirmation: {
    screen: lazyScreen(
      () => import('./BonusPointsRedeemConfirmationScreen'),
      'BonusPointsRedeemConfirmationScreen',
      { loadNext: () => import('./ParkingRedemptionSuccessScreen') },
    ),
  },
  SpendingRedemption: {
    screen: lazyScreen(() => import('./SpendingRedemptionScreen'), 'SpendingRedemptionScreen'),
    options: { gestureEnabled: false },
  },
  SpendingRedemptionReview: {
    screen: lazyScreen(
      () => import('./SpendingRedemptionReviewScreen'),
      'SpendingRedemptionReviewScreen',
      { loadNext: () => import('./ParkingRedemptionSuccessScreen') },
    ),
  },
  ParkingRedemptionSuccess: {
    screen: lazyScreen(
      () => import('./ParkingRedemptionSuccessScreen'),
      'ParkingRedemptionSuccessScreen',
    ),
    options: { gestureEnabled: false },
  },
  UploadReceiptParkingThankYou: {
    screen: lazyScreen(
      () => import('./UploadReceiptParkingThankYouScreen'),
      'UploadReceiptParkingThankYouScreen',
    ),
  },
} satisfies Feature['routes']
