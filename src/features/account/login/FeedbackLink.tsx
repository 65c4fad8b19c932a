import { useState } from 'react'
import { i18n } from '@/core/language/i18n'
import { useAppSelector } from '@/core/state'
import { ALL_MALL } from '@/core/values/mallIds'
import { FeedbackSheet } from '@/features/settings/aboutUs/FeedbackSheet'
import { TextButton } from '@/ui/display/Button'

export function FeedbackLink() {
  const selectedMall = useAppSelector(state => state.details.selectedMall)
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <TextButton icon="speech" label={i18n.t('more_suggest')} onPress={() => setIsOpen(true)} />
      <FeedbackSheet
        mallId={selectedMall === ALL_MALL ? 0 : selectedMall}
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
      />
    </>
  )
}
