import { i18n } from '@/core/language/i18n'
import { EmptyView } from '@/ui/display/EmptyView'
import { rewardImages } from '@/ui/images'

type RewardsEmptyViewProps = { emptyText?: string }

/** Where the catalogue has nothing to show. */
export const RewardsEmptyView = ({
  emptyText = i18n.t('txt_no_record_found'),
}: RewardsEmptyViewProps) => <EmptyView image={rewardImages.IMG_REWARD_ICON} text={emptyText} />
