import { i18n } from '@/core/language/i18n'
import { FirebaseService } from '@/core/reports/analytics'
import { logFailure } from '@/core/reports/reportFailure'
import { showPermissionError } from '@/core/requests/networkAlerts'
import { getMemberId } from '@/core/session/session'
import { calendar, type CalendarEntry, type CalendarResult } from '@/platform/calendar'
import { Button } from './Button'

type AddToCalendarButtonProps = {
  event: Omit<CalendarEntry, 'title'> & { name: string }
  /** Given on the page of a booked table, for the analytics report. */
  routeName?: string
  shopId?: number
  onFinished?: (result: CalendarResult) => void
}

export function AddToCalendarButton({
  event: { name: title, ...entry },
  routeName,
  shopId,
  onFinished,
}: AddToCalendarButtonProps) {
  async function add() {
    if (routeName === 'MyRecordDetail') {
      FirebaseService.logEvent('booking_details_calendar', `${getMemberId()}_${shopId}`)
    }
    const result = await calendar.addEntry({ title, ...entry })
    if (result) onFinished?.(result)
    else showPermissionError('Calendar & Contact')
  }
  return (
    <Button
      kind="outline"
      icon="calendar"
      label={i18n.t('txt_add_to_calendar')}
      // The system's own form shows all other errors.
      onPress={() => void add().catch(logFailure('A date was not offered to the calendar'))}
      isInRow
    />
  )
}
