import { useState } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import type { Bought } from '@/features/account/spending/bought'
import { useBought } from '@/features/account/spending/useBought'
import { TabbedScreen } from '@/ui/headers/TabbedScreen'
import { MallPickerHeader } from '@/ui/mallPicker/MallPickerHeader'
import { EventBookmarksTab } from './bookmarks/EventBookmarksTab'
import { MallEventsTab } from './mallEvents/MallEventsTab'
import { MyEventsTab } from './myEvents/MyEventsTab'
import { MY_EVENT_TAB_INDEX } from './myEvents/showMyEvents'
import { MemberPremiumsTab } from './premiumEvents/MemberPremiumsTab'

declare module '@/core/navigation' {
  interface RouteParams {
    EventMainScreen:
      | {
          /** 0 for the malls' events, 1 for the programme's, 2 for the member's own, 3 for the bookmarks. */
          tabIndex?: 0 | 1 | 2 | 3
          /** Shown first among the member's own events. */
          bought?: Bought
        }
      | undefined
  }
}

const [MALL_EVENTS, MY_EVENTS] = [0, MY_EVENT_TAB_INDEX]

export function EventMainScreen({ navigation, route: { params } }: ScreenProps<'EventMainScreen'>) {
  const [shown, setShown] = useState({ params, tabIndex: params?.tabIndex ?? MALL_EVENTS })
  // If the screen is open already, new parameters select their tab.
  if (params !== shown.params) {
    setShown({ params, tabIndex: params?.tabIndex ?? shown.tabIndex })
  }
  const bought = useBought(params?.bought, shown.tabIndex === MY_EVENTS)
  const showTab = (tabIndex: number) => setShown({ params, tabIndex })

  return (
    <TabbedScreen
      tabs={[
        { title: i18n.t('txt_event_tab_mall_events'), content: <MallEventsTab /> },
        { title: i18n.t('txt_event_tab_member_premiums'), content: <MemberPremiumsTab /> },
        { title: i18n.t('txt_event_tab_my_events'), content: <MyEventsTab bought={bought} /> },
        {
          title: i18n.t('txt_event_tab_bookmarks'),
          content: <EventBookmarksTab onExplore={() => showTab(MALL_EVENTS)} />,
        },
      ]}
      selectedIndex={shown.tabIndex}
      onSelectedIndexChange={showTab}
      customMallPicker={
        <MallPickerHeader
          onPressLeftNav={() => navigation.goBack()}
          hiddenSelect={shown.tabIndex >= MY_EVENTS}
          canRefresh
        />
      }
      scrollHeader
      hideLeftButton
    />
  )
}
