import {
  type BannerPageState,
  createBannerActions,
  createBannerReducer,
  createBannerWorkers,
} from '@/features/offers/banners/bannerPage'

declare module '@/core/state' {
  interface AppState {
    earns: BannerPageState
  }
}

const earnActions = createBannerActions('earn', 'EARN')

export const actionCreators = {
  getEarnDetail: earnActions.detail.request,
  toggleEarnBookmark: earnActions.bookmark.request,
}

export const earnReducer = createBannerReducer(earnActions)
export const earnWorkers = createBannerWorkers(earnActions, {
  toggle: 'toggleEarnBookmark',
  fetchList: 'fetchEarns',
})
