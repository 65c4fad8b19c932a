import { i18n } from '@/core/language/i18n'
import { EmptyView } from '@/ui/display/EmptyView'
import { rewardImages } from '@/ui/rewardImages'

export const OffersEmptyView = () => (
  <EmptyView image={rewardImages.IMG_REWARD_ICON} text={i18n.t('txt_offer_no_record_found')} />
)
