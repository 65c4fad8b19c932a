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

/** The actions for screens. */
export const actionCreators = {
  /** Selects the tip for the detail page. */
  getEarnDetail: earnActions.detail.request,
  toggleEarnBookmark: earnActions.bookmark.request,
}

export const earnReducer = createBannerReducer(earnActions)
export const earnWorkers = createBannerWorkers(earnActions, {
  toggle: 'toggleEarnBookmark',
  fetchList: 'fetchEarns',
})
