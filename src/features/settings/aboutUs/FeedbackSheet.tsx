import { i18n } from '@/core/language/i18n'
import { openLink } from '@/core/links/openLink'
import { ActionSheet } from '@/ui/overlays/ActionSheet'

/** The app's own links to the comment forms for a mall and for the programme. */
const formLinks = ['dizeVEREdid://feedbackmallr', 'dizeVEREdid://feedbackpointr']

type FeedbackSheetProps = { mallId: number; isOpen: boolean; onClose: () => void }

export function FeedbackSheet({ mallId, isOpen, onClose }: FeedbackSheetProps) {
  const openForm = (index: number) => {
    const link = formLinks[index]
    if (link) void openLink(`${link}/${mallId}`)
  }
  return (
    <ActionSheet
      isOpen={isOpen}
      title={i18n.t('more_suggest')}
      labels={[i18n.t('txt_brand_mall_title'), i18n.t('txt_inbox_tab_the_vantor')]}
      onClose={onClose}
      onChoose={openForm}
    />
  )
}
