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
