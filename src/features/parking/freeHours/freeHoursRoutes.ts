import type { Feature } from '@/core/feature'
import { allTabs } from '@/core/stacks'
import { lazyScreen } from '@/ui/lazyScreen'

/** The tabs in which the parking screen opens. */
const stacks = ['HomeStack', 'RewardsStack', 'MemberStack'] as const

/** The pages on which a parked car is given free hours. */
export const freeHoursRoutes = {
  BonusPointsRedemption: {
    screen: lazyScreen(
      () => import('./BonusPointsRedemptionScreen'),
      'BonusPointsRedemptionScreen',
    ),
    stacks,
    options: { gestureEnabled: false },
  },
  BonusPointsRedeemConfirmation: {
    screen: lazyScreen(
      () => import('./BonusPointsRedeemConfirmationScreen'),
      'BonusPointsRedeemConfirmationScreen',
    ),
    stacks,
  },
  SpendingRedemption: {
    screen: lazyScreen(() => import('./SpendingRedemptionScreen'), 'SpendingRedemptionScreen'),
    stacks,
    options: { gestureEnabled: false },
  },
  SpendingRedemptionReview: {
    screen: lazyScreen(
      () => import('./SpendingRedemptionReviewScreen'),
      'SpendingRedemptionReviewScreen',
    ),
    stacks,
  },
  ParkingRedemptionSuccess: {
    screen: lazyScreen(
      () => import('./ParkingRedemptionSuccessScreen'),
      'ParkingRedemptionSuccessScreen',
    ),
    stacks,
    options: { gestureEnabled: false },
  },
  UploadReceiptParkingThankYou: {
    screen: lazyScreen(
      () => import('./UploadReceiptParkingThankYouScreen'),
      'UploadReceiptParkingThankYouScreen',
    ),
    stacks: allTabs,
  },
} satisfies Feature['routes']
