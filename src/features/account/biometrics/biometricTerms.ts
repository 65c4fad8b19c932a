import { i18n } from '@/core/language/i18n'
import { urls } from '@/core/requests/urls'

/** The page with the terms of biometric login, for the route `Browser`. */
export const getBiometricTerms = () => ({
  title: i18n.t('txt_biometric_tnc_text'),
  webUrl: urls.biometricTncUrl.replace('{{lang}}', i18n.locale),
})
