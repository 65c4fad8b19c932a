import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { EmptyView } from '@/ui/display/EmptyView'
import { NavHeader } from '@/ui/headers/NavHeader'
import { ScreenContainer } from '@/ui/headers/SafeArea'
import { commonImages } from '@/ui/images'

declare module '@/core/navigation' {
  interface RouteParams {
    ComingSoon: undefined
  }
}

/** Opens in place of a route that has no screen yet. */
export function ComingSoonScreen({ navigation }: ScreenProps<'ComingSoon'>) {
  return (
    <ScreenContainer>
      <NavHeader
        hideLeftButton={!navigation.canGoBack()}
        onPressLeftNav={() => () => navigation.goBack()}
        hideRightButton
      />
      <EmptyView image={commonImages.IMG_EMPTY_STATUS} text={i18n.t('txt_empty_status_content')} />
    </ScreenContainer>
  )
}
