import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { EmptyView } from '@/ui/display/EmptyView'
import { HeaderTitle } from '@/ui/headers/HeaderTitle'
import { NavHeader } from '@/ui/headers/NavHeader'
import { ScreenContainer } from '@/ui/headers/SafeArea'
import { commonImages } from '@/ui/images'

declare module '@/core/navigation' {
  interface RouteParams {
    Receipt: undefined
    /** Opens in place of a route that has no screen yet. */
    ComingSoon: undefined
  }
}

const looks = {
  Receipt: { title: 'txt_upload_receipt', image: commonImages.IMG_EMPTY_STATUS },
  ComingSoon: { title: null, image: commonImages.IMG_EMPTY_STATUS },
} as const

/** For what is not part of the app yet: the first page of a tab, or any page that something leads to. */
export function TabStartScreen({ route, navigation }: ScreenProps<keyof typeof looks>) {
  const { title, image } = looks[route.name]
  return (
    <ScreenContainer>
      <NavHeader
        titleView={title && <HeaderTitle title={i18n.t(title)} />}
        hideLeftButton={!navigation.canGoBack()}
        onPressLeftNav={() => () => navigation.goBack()}
        hideRightButton
      />
      <EmptyView image={image} text={i18n.t('txt_empty_status_content')} />
    </ScreenContainer>
  )
}
