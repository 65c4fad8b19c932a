import { i18n } from '@/core/language/i18n'
import { showPermissionError } from '@/core/requests/networkAlerts'
import { calendar, type CalendarEntry } from '@/platform/calendar'
import { Button } from './Button'

type AddToCalendarButtonProps = { event: Omit<CalendarEntry, 'title'> & { name: string } }

/** Offers a date to the calendar of the phone. */
export function AddToCalendarButton({ event }: AddToCalendarButtonProps) {
  const { name: title, ...entry } = event
  async function add() {
    // Of all else that can go wrong, the system's own form tells.
    const isAllowed = await calendar.addEntry({ title, ...entry }).catch(() => true)
    if (!isAllowed) showPermissionError('Calendar & Contact')
  }
  return (
    <Button
      kind="outline"
      icon="calendar"
      label={i18n.t('txt_add_to_calendar')}
      onPress={() => void add()}
      isInRow
    />
  )
}
