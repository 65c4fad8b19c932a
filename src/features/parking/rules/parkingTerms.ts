import { urls } from '@/core/requests/urls'

// The terms of free parking. All addresses take the member service's language code: eng, tch or sch.

const inLanguage = (address: string, lang: string) =>
  address.replace('_LANGUAGE_TO_REPLACE_', () => lang)

export const getParkingRedemptionTermConditionWebViewUrl = (lang: string) =>
  `${urls.parkingRedemptionWebViewUrl}${lang}.html`

export const getParkingRedemptionTermConditionContentUrl = (lang: string) =>
  `${urls.parkingRedemptionContentUrl}${lang}.html`

export const getParkingBonusPointRedemptionTermConditionWebViewUrl = (lang: string) =>
  inLanguage(urls.parkingBonusPointRedemptionWebViewUrl, lang)

export const getParkingBonusPointRedemptionTermConditionContentUrl = (lang: string) =>
  inLanguage(urls.parkingBonusPointRedemptionContentUrl, lang)
