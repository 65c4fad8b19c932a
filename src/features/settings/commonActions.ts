import { createAction } from '@reduxjs/toolkit'
import type { LongLanguageCode } from '@/core/language/languageCodes'
import type { PopupAd } from './popupAdsService'

export const popupAds = {
  request: createAction<{ vipLanguage: LongLanguageCode }>('FETCH_HOMEPAGE_POPUP_BANNER_REQUEST'),
  loaded: createAction('FETCH_HOMEPAGE_POPUP_BANNER_REQUEST_SUCCESS', (ads: PopupAd[]) => ({
    payload: { popupAds: ads },
  })),
  failed: createAction('FETCH_HOMEPAGE_POPUP_BANNER_REQUEST_ERROR', (error: unknown) => ({
    payload: { error },
  })),
}

export const commonActions = {
  /** Lets links open from now on, including the last one that has arrived before. */
  requestHandleDeeplink: createAction('SHOULD_HANDLE_DEEPLINK_REQUEST'),
  /** Makes links and tapped messages wait again. */
  holdDeeplinks: createAction('HOLD_DEEPLINKS'),
  fetchHomepagePopupBanner: (vipLanguage: LongLanguageCode) => popupAds.request({ vipLanguage }),
  changeHaveShowPopupAdsRequest: createAction('HAVE_SHOW_POPUP_ADS_REQUEST'),
  /** Stores that the offer of ticketless parking was answered. */
  changeHaveShowPopupRegisterContactlessRequest: createAction(
    'HAVE_SHOW_POPUP_REGISTER_CONTACTLESS_REQUEST',
  ),
}
