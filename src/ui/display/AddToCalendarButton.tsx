import { i18n } from '@/core/language/i18n'
import { FirebaseService } from '@/core/reports/analytics'
import { logFailure } from '@/core/reports/reportFailure'
import { showPermissionError } from '@/core/requests/networkAlerts'
import { getMemberId } from '@/core/session/session'
import { calendar, type CalendarEntry, type CalendarResult } from '@/platform/calendar'
import { Button } from './Button'

type AddToCalendarButtonProps = {
  event: Omit<CalendarEntry, 'title'> & { name: string }
  /** The page of a booked table reports the press. */
  routeName?: string
  shopId?: number
  onFinished?: (result: CalendarResult) => void
}

/** Offers a date to the calendar of the phone. */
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
      // Of all else that can go wrong, the system's own form tells.
      onPress={() => void add().catch(logFailure('A date was not offered to the calendar'))}
      isInRow
    />
  )
}
