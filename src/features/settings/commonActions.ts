import { createAction } from '@reduxjs/toolkit'
import type { LongLanguageCode } from '@/core/language/languageCodes'
import type { PopupAd } from './popupAdsService'

/** The advertisements that open over the home page. */
export const popupAds = {
  request: createAction<{ vipLanguage: LongLanguageCode }>('FETCH_HOMEPAGE_POPUP_BANNER_REQUEST'),
  loaded: createAction('FETCH_HOMEPAGE_POPUP_BANNER_REQUEST_SUCCESS', (ads: PopupAd[]) => ({
    payload: { popupAds: ads },
  })),
  failed: createAction('FETCH_HOMEPAGE_POPUP_BANNER_REQUEST_ERROR', (error: unknown) => ({
    payload: { error },
  })),
}

/** What screens ask for. */
export const commonActions = {
  /** Opens links from now on, and the last one that has come before. */
  requestHandleDeeplink: createAction('SHOULD_HANDLE_DEEPLINK_REQUEST'),
  /** Lets links and tapped messages wait again. */
  holdDeeplinks: createAction('HOLD_DEEPLINKS'),
  fetchHomepagePopupBanner: (vipLanguage: LongLanguageCode) => popupAds.request({ vipLanguage }),
  /** Notes that the shopper has seen an advertisement. */
  changeHaveShowPopupAdsRequest: createAction('HAVE_SHOW_POPUP_ADS_REQUEST'),
  /** Notes that the shopper has answered the offer to park without a ticket. */
  changeHaveShowPopupRegisterContactlessRequest: createAction(
    'HAVE_SHOW_POPUP_REGISTER_CONTACTLESS_REQUEST',
  ),
}
