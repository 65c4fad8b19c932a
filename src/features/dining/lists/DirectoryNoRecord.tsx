import { i18n } from '@/core/language/i18n'
import { EmptyView } from '@/ui/display/EmptyView'
import { rewardImages } from '@/ui/rewardImages'

export function DirectoryNoRecord() {
  const text = i18n.t('txt_directory_no_record_found')
  return <EmptyView image={rewardImages.IMG_REWARD_ICON} text={text} />
}
