import { useEffect, useState } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { useAppSelector } from '@/core/state'
import { TabbedScreen } from '@/ui/headers/TabbedScreen'
import { GeneralNotificationList } from './GeneralNotificationList'
import { refreshUnreadCounts } from './refreshUnreadCounts'
import { VipNotificationList } from './VipNotificationList'

declare module '@/core/navigation' {
  interface RouteParams {
    /** 0 for general messages, 1 for those to the member. */
    Inbox: { tabIndex?: number } | undefined
  }
}

export function InboxScreen({ route: { params } }: ScreenProps<'Inbox'>) {
  const { generalUnreadCount, vipUnreadCount } = useAppSelector(state => state.inbox)
  const [shown, setShown] = useState({ params, tabIndex: params?.tabIndex ?? 0, opening: 0 })
  // If the inbox is open already, a tapped message selects its tab and loads it again.
  if (params !== shown.params) {
    setShown({
      params,
      tabIndex: params?.tabIndex ?? shown.tabIndex,
      opening: shown.opening + 1,
    })
  }
  // Tabs that are not open have not loaded their messages, so these are counted separately.
  useEffect(() => void refreshUnreadCounts(), [])

  return (
    <TabbedScreen
      selectedIndex={shown.tabIndex}
      onSelectedIndexChange={tabIndex => setShown({ ...shown, tabIndex })}
      tabs={[
        {
          title: i18n.t('txt_inbox_tab_general'),
          badge: generalUnreadCount,
          content: <GeneralNotificationList key={shown.opening} />,
        },
        {
          title: i18n.t('txt_inbox_tab_the_vantor'),
          badge: vipUnreadCount,
          content: <VipNotificationList key={shown.opening} />,
        },
      ]}
    />
  )
}
