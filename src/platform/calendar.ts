import { Platform } from 'react-native'

export type CalendarEntry = {
  title: string
  /** Both in UTC: "2024-03-01T02:00:00.000Z". */
  startDate: string
  endDate: string
  location: string
}

/** How the system's form was closed. Android and browsers only say "done". */
export type CalendarResult = 'saved' | 'canceled' | 'deleted' | 'done'

export type Calendar = {
  /** Opens the system's form with the entry. Returns null if the app may not use the calendar. */
  addEntry(entry: CalendarEntry): Promise<CalendarResult | null>
}

/** Since iOS 17 the form belongs to the system, as on Android, and needs no permission. */
const needsPermission = () => Platform.OS === 'ios' && parseInt(Platform.Version, 10) < 17

export const calendar: Calendar = {
  async addEntry(entry) {
    const library = await import('expo-calendar/legacy')
    if (needsPermission() && !(await library.requestCalendarPermissionsAsync()).granted) return null
    return (await library.createEventInCalendarAsync(entry)).action
  },
}
