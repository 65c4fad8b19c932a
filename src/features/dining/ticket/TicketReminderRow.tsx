import { useState } from 'react'
import { i18n } from '@/core/language/i18n'
import { TextLink } from '@/ui/display/TextLink'
import { ActionSheet } from '@/ui/overlays/ActionSheet'
import { ReminderRow } from '../forms/FormRow'

const choices = ['5', '10', '15', '20']

type TicketReminderRowProps = {
  isOn: boolean
  onPress: () => void
  /** How many tickets ahead to remind. */
  value: string
  onChange: (value: string) => void
}

export function TicketReminderRow({ isOn, onPress, value, onChange }: TicketReminderRowProps) {
  const [isOpen, setIsOpen] = useState(false)
  const note = (
    <>
      {i18n.t('txt_dining_remind_me_ticket_in_advance', { number: value })}
      {/* Without a reminder there is nothing to change. */}
      {isOn && (
        <>
          {i18n.t('txt_single_open_bracket')}
          <TextLink onPress={() => setIsOpen(true)}>{i18n.t('txt_edit')}</TextLink>
          {i18n.t('txt_single_close_bracket')}
        </>
      )}
    </>
  )
  return (
    <>
      <ReminderRow note={note} isOn={isOn} onPress={onPress} />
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
  )
}
