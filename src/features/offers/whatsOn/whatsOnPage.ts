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

const whatsOnActions = createBannerActions('whatsOn', 'WHATS_ON')

/** The actions for screens. */
export const actionCreators = {
  /** Selects the promotion for the detail page. */
  getWhatsOnDetail: whatsOnActions.detail.request,
  toggleWhatsOnBookmark: whatsOnActions.bookmark.request,
}

export const whatsOnReducer = createBannerReducer(whatsOnActions)
export const whatsOnWorkers = createBannerWorkers(whatsOnActions, {
  toggle: 'toggleWhatsOnBookmark',
  fetchList: 'fetchWhatsOns',
})
