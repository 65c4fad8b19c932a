import { i18n } from '@/core/language/i18n'
import { useAppSelector } from '@/core/state'
import { BannerDetail } from '@/features/offers/banners/BannerDetail'
import { actionCreators } from './earnPage'

declare module '@/core/navigation' {
  interface RouteParams {
    /** Shows the tip from the last `getEarnDetail`. */
    EarnDetail: undefined
  }
}

export const EarnDetailScreen = () => (
  <BannerDetail
    title={i18n.t('txt_earn')}
    name="earn"
    page={useAppSelector(state => state.earns)}
    show={actionCreators.getEarnDetail}
    bookmark="isEarnBookmark"
    toggleBookmark={actionCreators.toggleEarnBookmark}
  />
)
