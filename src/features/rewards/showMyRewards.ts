import { resetTabs } from '@/core/homePage'
import { NavigationService } from '@/core/navigation'
import type { Bought } from '@/features/account/spending/bought'

/** The segment of the gift wallet. */
export const POINT_CASH_MY_GIFT_WALLET_TAB_INDEX = 3

/** Leads from a redemption to what the member has now, the new first: there is no way back into it. */
export function showMyRewards(bought?: Bought) {
  resetTabs()
  NavigationService.navigate('PointCashReward', {
    selectedIndex: POINT_CASH_MY_GIFT_WALLET_TAB_INDEX,
    bought,
  })
}
