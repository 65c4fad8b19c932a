import { i18n } from '@/core/language/i18n'
import type { LangTag } from '@/core/language/langTags'
import { urls } from '@/core/requests/urls'
import { SinglePage } from '@/ui/browser/SinglePage'
import { TitledScreen } from '@/ui/headers/TitledScreen'

declare module '@/core/navigation' {
  interface RouteParams {
    BirthdayOffer: undefined
  }
}

/** The page's own language codes. */
const pageLanguages = { en: 'en', sc: 'zh-cn', tc: 'zh-tw' } as const satisfies LangTag

export function BirthdayOfferScreen() {
  const title = i18n.t('txt_birthday_offer')
  return (
    <TitledScreen title={title}>
      <SinglePage label={title} address={urls.getBirthdayOfferUrl(pageLanguages[i18n.locale])} />
    </TitledScreen>
  )
}
