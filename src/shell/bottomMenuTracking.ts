import { trackClick } from '@/core/reports/tracking'

const events: Record<string, string | undefined> = {
  Home: 'bottom_menu_click_mall',
  Rewards: 'bottom_menu_click_reward',
  PointCashRewardRouter: 'bottom_menu_click_reward',
  Member: 'bottom_menu_click_member',
  More: 'bottom_menu_click_member',
  Receipt: 'bottom_menu_click_uploadreceipt',
}

/** Reports a press in the tab bar by the first route of the pressed tab. */
export function trackBottomMenu(routeName: string, mallId: number) {
  trackClick(events[routeName] ?? 'bottom_menu_click_mall', { mallId })
}
