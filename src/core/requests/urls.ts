import { buildSettings as settings } from '@/core/settings/buildSettings'

const registrationUrl = (lang: string) =>
  `${settings.REGISTRATION_BASE_URL}${lang}/new-registration.html?inapp=true`

/** A path follows directly after an address that ends with "/", and after a "/" otherwise. */
export const urls = {
  /** The static JSON content: malls, shops, offers, events, the app's versions. */
  baseUrl: settings.API_BASE_URL,
  membersBaseUrl: settings.MEMBER_API_BASE_URL,
  ssoBaseUrl: settings.SSO_API_URL,
  androidStoreUrl: settings.ANDROID_STORE_URL,
  appleStoreUrl: settings.APPLE_STORE_URL,
  vipIntroUrl: settings.VIP_INTRO_URL,
  /** The mall-content service: offers, events, the check of a login. */
  homeFreshUrl: settings.HOME_FRESH_URL,
  uploadUrl: settings.UPLOAD_URL,
  autopayParkingURL: settings.AUTOPAY_API_URL,
  autopayTnCURL: settings.AUTOPAY_TNC_URL,
  autopayLearnMoreURL: settings.AUTOPAY_LEARN_MORE_URL,
  paymentParkingUrl: settings.PARKING_PAYMENT_URL,
  carParkingContactlessUrl: settings.PARKING_CONTACTLESS_URL,
  carParkingContactUrl: settings.PARKING_CONTACT_URL,
  evChargerBaseUrl: settings.EV_CHARGER_API_BASE_URL,
  evChargerWebviewBaseUrl: settings.EV_CHARGER_WEBVIEW_BASE_URL,
  paymentRewardUrl: settings.REWARD_PAYMENT_URL,
  parkingVacancyUrl: settings.PARKING_VACANCY_URL,
  parkingRedemptionWebViewUrl: settings.PARKING_REDEMPTION_WEBVIEW_URL,
  parkingRedemptionContentUrl: settings.PARKING_REDEMPTION_CONTENT_URL,
  parkingBonusPointRedemptionWebViewUrl: settings.PARKING_BONUS_POINT_REDEMPTION_WEBVIEW_URL,
  parkingBonusPointRedemptionContentUrl: settings.PARKING_BONUS_POINT_REDEMPTION_CONTENT_URL,
  diningPickupUrl: settings.DINING_PICKUP_API_URL,
  diningPickupBackendUrl: settings.DINING_PICKUP_BACKEND_API_URL,
  referralUrl: settings.REFERRAL_URL,
  pushBaseUrl: settings.PUSH_API_BASE_URL,
  zarvoJsonUrl: settings.ZARVO_JSON_URL,
  /** Contains "{{lang}}" in place of the interface language. */
  biometricTncUrl: settings.BIOMETRIC_TNC_URL,
  aboutUsUrl: settings.ABOUT_US_JSON_URL,
  advertorialUrl: settings.ADVERTORIAL_API_URL,
  advertorialQVUrl: settings.QV_ADVERTORIAL_API_URL,
  maintenanceUrl: settings.MAINTENANCE_JSON_URL,
  smartToiletAPI: settings.SMART_TOILET_API,
  vipQueuing: settings.VIP_QUEUING_API,
  octopusAndroid: settings.OCTOPUS_ANDROID_STORE_URL,
  octopusIOS: settings.OCTOPUS_APPLE_STORE_URL,
  hotelsUrl: settings.HOTELS_URL,
  loyaltySiteBaseUrl: settings.LOYALTY_SITE_BASE_URL,
  apiGateway: settings.API_GATEWAY,
  awsApiGateway: settings.AWS_API_GATEWAY,
  pointDollarServerApi: settings.POINT_DOLLAR_SERVER_API,
  /** The landing page of shared links; what is shared is appended. */
  shareUrl: `${settings.BASE_URL}upload/check/checkInstallApp.jsp?`,

  /** The member service's language codes. */
  tch: 'tch',
  sch: 'sch',
  eng: 'eng',

  // These take the interface's language code: en, tc or sc.
  getRegistrationUrl: registrationUrl,
  getSSORegistrationUrl: (lang: string, source: string) =>
    `${registrationUrl(lang)}&campaign=sso&prefill=true&utm_source=${source}` +
    '&utm_medium=SSO&utm_campaign=razodedize_nonlogin',
  getPointDollarTNC: (lang: string) => `${settings.POINT_DOLLAR_TNC_URL}/${lang}/point-dollar.html`,

  // These take the member service's: eng, tch or sch.
  getFaqUrl: (lang: string) => `${settings.FAQ_URL}/faq_${lang}.html`,
  getParticipatingMallsUrl: (lang: string) =>
    `${settings.PARTICIPATING_MALL_URL}/${lang}/participate_malls.html`,
  getSSOTncUrl: (lang: string) => `${settings.UPLOAD_URL}vipAppTerms/tnc_sso_${lang}.html`,
  getPrivacyPolicyUrl: (lang: string) =>
    `${settings.UPLOAD_BASE_URL}mall/about_us/${lang}/privacy_policy.html`,
  getUploadReceiptOnScreenTermsAndConditionUrl: (lang: string) =>
    `${settings.VIP_TERMS_BASE_URL}tnc_bonuspointreg_${lang}.html`,
  getUploadReceiptTermsAndConditionUrl: (lang: string) =>
    `${settings.VIP_TERMS_BASE_URL}tnc_${lang}.html#thevantor_reg`,
  getTermAndConditionUrl: (lang: string) => `${settings.VIP_TERMS_BASE_URL}tnc_${lang}.html`,
  getVipParkingTermsAndConditionUrl: (lang: string) =>
    `${settings.VIP_PARKING_BASE_URL}${lang}/vip_reg_car_tnc.html`,
  // The misspelling is part of the page's real address.
  getVipParkingAvailableMallsUrl: (lang: string) =>
    `${settings.VIP_PARKING_BASE_URL}${lang}/free_parking_redem_mallls.html`,
  getUploadReceiptHowToUsesUrl: (lang: string) =>
    `${settings.UPLOAD_BASE_URL}receipt_upload/${lang}/how_to_use.html`,
  getPopupAddsUrl: (lang: string) => `${settings.MEMBER_API_BASE_URL}/${lang}/popupads/list`,

  // The only page that uses en, zh-tw and zh-cn.
  getBirthdayOfferUrl: (lang: string) =>
    `${settings.UPLOAD_BASE_URL}vipFunction/index.html#/${lang}/BirthdayOffer`,
} as const
