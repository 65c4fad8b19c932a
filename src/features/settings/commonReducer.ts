import { createReducer } from '@reduxjs/toolkit'
import { commonActions, popupAds } from './commonActions'
import type { PopupAd } from './popupAdsService'

type CommonState = {
  /** False until a mall is chosen, and while a first login is not completed: links have to wait then. */
  shouldHandleDeeplink: boolean
  /** Null until they are loaded. */
  popupAds: PopupAd[] | null
  havePopupAdsFailed: boolean
  /** True after one was shown, as there is only one in each run. */
  shownPopupAds: boolean
  /** Write-only. */
  shownRegisterContactlessPopup: boolean
}

declare module '@/core/state' {
  interface AppState {
    common: CommonState
  }
}

const initialState: CommonState = {
  shouldHandleDeeplink: false,
  popupAds: null,
  havePopupAdsFailed: false,
  shownPopupAds: false,
  shownRegisterContactlessPopup: false,
}

export const commonReducer = createReducer(initialState, builder => {
  const set = (changes: Partial<CommonState>) => (state: CommonState) => ({ ...state, ...changes })
  builder
    .addCase(commonActions.requestHandleDeeplink, set({ shouldHandleDeeplink: true }))
    .addCase(commonActions.holdDeeplinks, set({ shouldHandleDeeplink: false }))
    .addCase(popupAds.request, set({ popupAds: null, havePopupAdsFailed: false }))
    .addCase(popupAds.loaded, (state, { payload }) => ({ ...state, popupAds: payload.popupAds }))
    .addCase(popupAds.failed, set({ popupAds: null, havePopupAdsFailed: true }))
    .addCase(commonActions.changeHaveShowPopupAdsRequest, set({ shownPopupAds: true }))
    .addCase(
      commonActions.changeHaveShowPopupRegisterContactlessRequest,
      set({ shownRegisterContactlessPopup: true }),
    )
})
