import { useEffect } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { checkLogin } from '@/features/home/checkLogin'
import { EmptyView } from '@/ui/display/EmptyView'
import { HeaderTitle } from '@/ui/headers/HeaderTitle'
import { NavHeader } from '@/ui/headers/NavHeader'
import { ScreenContainer } from '@/ui/headers/SafeArea'
import { commonImages, rewardImages } from '@/ui/images'
import { MallPickerHeader } from '@/ui/mallPicker/MallPickerHeader'

declare module '@/core/navigation' {
  interface RouteParams {
    PointCashRewardRouter: undefined
    Receipt: undefined
  }
}

const looks = {
  Home: { title: 'txt_tab_home', image: commonImages.IMG_EMPTY_STATUS },
  PointCashRewardRouter: { title: 'txt_tab_rewards', image: rewardImages.IMG_REWARD_ICON },
  Receipt: { title: 'txt_upload_receipt', image: commonImages.IMG_EMPTY_STATUS },
} as const

type StartRoute = keyof typeof looks

/** The first page of a tab whose feature is not part of the app yet. */
export function TabStartScreen({ route, navigation }: ScreenProps<StartRoute>) {
  const { title, image } = looks[route.name]
  const isHome = route.name === 'Home'
  useEffect(() => {
    if (isHome) void checkLogin()
  }, [isHome])

  return (
    <ScreenContainer>
      <NavHeader
        titleView={<HeaderTitle isImage={isHome} title={i18n.t(title)} />}
        hideLeftButton={!navigation.canGoBack() || route.name !== 'Receipt'}
        onPressLeftNav={() => () => navigation.goBack()}
        hideRightButton
      />
      {isHome && <MallPickerHeader />}
      <EmptyView image={image} text={i18n.t('txt_empty_status_content')} />
    </ScreenContainer>
  )
}
