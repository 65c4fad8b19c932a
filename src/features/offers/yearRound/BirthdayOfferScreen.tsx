import { i18n } from '@/core/language/i18n'
import type { LangTag } from '@/core/language/langTags'
import type { ScreenProps } from '@/core/navigation'
import { urls } from '@/core/requests/urls'
import { SinglePage } from '@/ui/browser/SinglePage'
import { HeaderTitle } from '@/ui/headers/HeaderTitle'
import { NavHeader } from '@/ui/headers/NavHeader'
import { ScreenContainer } from '@/ui/headers/SafeArea'

declare module '@/core/navigation' {
  interface RouteParams {
    BirthdayOffer: undefined
  }
}

/** The page's own language codes. */
const pageLanguages = { en: 'en', sc: 'zh-cn', tc: 'zh-tw' } as const satisfies LangTag

export function BirthdayOfferScreen({ navigation }: ScreenProps<'BirthdayOffer'>) {
  const title = i18n.t('txt_birthday_offer')
  return (
    <ScreenContainer>
      <NavHeader
        titleView={<HeaderTitle title={title} />}
        onPressLeftNav={() => navigation.goBack()}
        hideRightButton
      />
      <SinglePage label={title} address={urls.getBirthdayOfferUrl(pageLanguages[i18n.locale])} />
    </ScreenContainer>
  )
}
