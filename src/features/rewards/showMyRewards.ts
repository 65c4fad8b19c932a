import { resetTabs } from '@/core/homePage'
import { NavigationService } from '@/core/navigation'
import type { Bought } from '@/features/account/spending/bought'

export const POINT_CASH_MY_GIFT_WALLET_TAB_INDEX = 3

/**
 * The new reward comes first. All other pages are closed, so that "back" does not return to the redemption.
 */
export function showMyRewards(bought?: Bought) {
  resetTabs()
  NavigationService.navigate('PointCashReward', {
    selectedIndex: POINT_CASH_MY_GIFT_WALLET_TAB_INDEX,
    bought,
  })
}
