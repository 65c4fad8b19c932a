import { i18n } from '@/core/i18n'
import type { ScreenProps } from '@/core/navigation'
import { EmptyView } from '@/ui/display/EmptyView'
import { HeaderTitle } from '@/ui/headers/HeaderTitle'
import { NavHeader } from '@/ui/headers/NavHeader'
import { ScreenContainer } from '@/ui/headers/SafeArea'
import { MallPickerHeader } from '@/ui/mallPicker/MallPickerHeader'

declare module '@/core/navigation' {
  interface RouteParams {
    PointCashRewardRouter: undefined
  }
}

const titles = {
  Home: 'txt_tab_home',
  PointCashRewardRouter: 'txt_tab_rewards',
  Receipt: 'txt_upload_receipt',
} as const

type StartRoute = keyof typeof titles

/** The first page of a tab whose feature is not part of the app yet. */
export function TabStartScreen({ route, navigation }: ScreenProps<StartRoute>) {
  return (
    <ScreenContainer>
      <NavHeader
        titleView={
          <HeaderTitle isImage={route.name === 'Home'} title={i18n.t(titles[route.name])} />
        }
        hideLeftButton={!navigation.canGoBack() || route.name !== 'Receipt'}
        onPressLeftNav={() => () => navigation.goBack()}
        hideRightButton
      />
      {route.name === 'Home' && <MallPickerHeader />}
      <EmptyView text={i18n.t('txt_no_record_found')} />
    </ScreenContainer>
  )
}
