import type { ImageSourcePropType } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { VESKUri } from '@/ui/browser/cinemaSite'

/** The mall whose cinema has its own site, instead of a list in the app. */
export const VeskMallId = 21

const banners = {
  en: require('@/assets/images/vesk_cinema.png') as ImageSourcePropType,
  tc: require('@/assets/images/vesk_cinema_tc.png') as ImageSourcePropType,
  sc: require('@/assets/images/vesk_cinema_sc.png') as ImageSourcePropType,
}

export const getVESKBannerByLanguageObj = () => banners[i18n.locale]

/** The parameters to open the cinema's site in the app's browser, optionally with one film. */
export const getVeskPage = (VESKfilmId?: string) => ({
  webUrl: VESKUri,
  title: i18n.t('txt_vesk_browser_title'),
  hideLeftButton: true,
  VESKfilmId,
})
