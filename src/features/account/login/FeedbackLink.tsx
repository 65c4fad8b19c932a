import { useState } from 'react'
import { i18n } from '@/core/language/i18n'
import { openLink } from '@/core/links/openLink'
import { ALL_MALL } from '@/core/settings/constants'
import { useAppSelector } from '@/core/state'
import { TextButton } from '@/ui/display/Button'
import { ActionSheet } from '@/ui/overlays/ActionSheet'

/** The app's own links to the comment forms about a mall and about the programme. */
const formLinks = ['dizeVEREdid://feedbackmallr', 'dizeVEREdid://feedbackpointr']

/** Asks what the feedback is about, and opens the form for it. */
export function FeedbackLink() {
  const selectedMall = useAppSelector(state => state.details.selectedMall)
  const [isOpen, setIsOpen] = useState(false)
  const labels = [i18n.t('txt_brand_mall_title'), i18n.t('txt_inbox_tab_the_vantor')]

  const openForm = (index: number) => {
    const link = formLinks[index]
    if (link) void openLink(`${link}/${selectedMall === ALL_MALL ? 0 : selectedMall}`)
  }

  return (
    <>
      <TextButton icon="speech" label={i18n.t('more_suggest')} onPress={() => setIsOpen(true)} />
      <ActionSheet
        isOpen={isOpen}
        title={i18n.t('more_suggest')}
        labels={labels}
        onClose={() => setIsOpen(false)}
        onChoose={openForm}
      />
    </>
  )
}
