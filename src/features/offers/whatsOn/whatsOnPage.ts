import {
  type BannerPageState,
  createBannerActions,
  createBannerReducer,
  createBannerWorkers,
} from '@/features/offers/banners/bannerPage'

declare module '@/core/state' {
  interface AppState {
    memberWhatsOn: BannerPageState
  }
}

const whatsOnActions = createBannerActions({
  detail: [
    'WHATS_ON_DETAIL_REQUEST',
    'WHATS_ON_DETAIL_REQUEST_SUCCESS',
    'WHATS_ON_DETAIL_REQUEST_ERROR',
  ],
  bookmark: [
    'WHATS_ON_TOGGLE_BOOKMARK_REQUEST',
    'WHATS_ON_TOGGLE_BOOKMARK_REQUEST_SUCESS',
    'WHATS_ON_TOGGLE_BOOKMARK_REQUEST_ERROR',
  ],
})

/** What screens ask for. */
export const actionCreators = {
  /** Makes a promotion the one that its detail page shows. */
  getWhatsOnDetail: whatsOnActions.detail.request,
  toggleWhatsOnBookmark: whatsOnActions.bookmark.request,
}

export const whatsOnReducer = createBannerReducer(whatsOnActions)
export const whatsOnWorkers = createBannerWorkers(whatsOnActions, {
  toggle: 'toggleWhatsOnBookmark',
  fetchList: 'fetchWhatsOns',
})
