import { resetTabs } from '@/core/homePage'
import { NavigationService } from '@/core/navigation'
import { POINT_CASH_MY_GIFT_WALLET_TAB_INDEX } from '@/core/settings/appConstants'

/** Leads from a redemption to what the member has now: there is no way back into it. */
export function showMyRewards() {
  const navigator = NavigationService.getNavigator()
  if (navigator) resetTabs(navigator)
  NavigationService.navigate('PointCashReward', {
    selectedIndex: POINT_CASH_MY_GIFT_WALLET_TAB_INDEX,
  })
}
