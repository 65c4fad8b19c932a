import { AdobeService } from '@/core/analytics'
import { ALL_MALL } from '@/core/constants'
import { i18n } from '@/core/language/i18n'
import { getMemberId } from '@/core/session/session'
import { getMallNameByMallId } from '@/features/malls/records/mallNames'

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
  const event = events[routeName] ?? 'bottom_menu_click_mall'
  const isAllMalls = mallId === ALL_MALL
  AdobeService.trackAction(event, {
    'qeloMall.theVantor.action.event': event,
    'qeloMall.theVantor.user.memberID': String(getMemberId()),
    'qeloMall.theVantor.content.mallName': isAllMalls
      ? i18n.t('txt_all_malls')
      : getMallNameByMallId(mallId),
    'qeloMall.theVantor.content.mallId': isAllMalls ? '0' : String(mallId),
  })
}
