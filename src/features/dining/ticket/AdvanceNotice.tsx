import { useState } from 'react'
import { i18n } from '@/core/language/i18n'
import { TextLink } from '@/ui/display/TextLink'
import { ActionSheet } from '@/ui/overlays/ActionSheet'

const choices = ['5', '10', '15', '20']

type AdvanceNoticeProps = {
  /** How many tickets ahead the reminder comes. */
  value: string
  /** Nothing to change while there is no reminder. */
  onChange?: (value: string) => void
}

/** When the guest is reminded of the ticket, as words with a link that changes it. */
export function AdvanceNotice({ value, onChange }: AdvanceNoticeProps) {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      {i18n.t('txt_dining_remind_me_ticket_in_advance', { number: value })}
      {onChange && (
        <>
          {i18n.t('txt_single_open_bracket')}
          <TextLink onPress={() => setIsOpen(true)}>{i18n.t('txt_edit')}</TextLink>
          {i18n.t('txt_single_close_bracket')}
          <ActionSheet
            isOpen={isOpen}
            title={i18n.t('txt_dining_push_notification_label')}
            labels={choices.map(number =>
              i18n.t('txt_dining_ticket_now_tickets_in_advance', { number }),
            )}
            selectedIndex={choices.indexOf(value)}
            onClose={() => setIsOpen(false)}
            onChoose={index => onChange(choices[index]!)}
          />
        </>
      )}
    </>
  )
}
