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

export const actionCreators = {
  getWhatsOnDetail: whatsOnActions.detail.request,
  toggleWhatsOnBookmark: whatsOnActions.bookmark.request,
}

export const whatsOnReducer = createBannerReducer(whatsOnActions)
export const whatsOnWorkers = createBannerWorkers(whatsOnActions, {
  toggle: 'toggleWhatsOnBookmark',
  fetchList: 'fetchWhatsOns',
})
