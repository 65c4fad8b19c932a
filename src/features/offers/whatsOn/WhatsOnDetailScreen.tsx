import { i18n } from '@/core/language/i18n'
import { useAppSelector } from '@/core/state'
import { getFormattedDate } from '@/core/values/dates'
import { BannerDetail } from '@/features/offers/banners/BannerDetail'
import { actionCreators } from './whatsOnPage'

declare module '@/core/navigation' {
  interface RouteParams {
    /** Shows the promotion from the last `getWhatsOnDetail`. */
    WhatsOnDetail: undefined
  }
}

export const WhatsOnDetailScreen = () => (
  <BannerDetail
    title={i18n.t('txt_what_is_on')}
    name="whatsOn"
    page={useAppSelector(state => state.memberWhatsOn)}
    show={actionCreators.getWhatsOnDetail}
    bookmark="isWhatsOnBookmark"
    toggleBookmark={actionCreators.toggleWhatsOnBookmark}
    period={{
      label: i18n.t('txt_promotion_period'),
      describe: ({ endDate }) =>
        i18n.t('txt_whatson_promotion_period_detail', { endDate: getFormattedDate(endDate) }),
    }}
  />
)
