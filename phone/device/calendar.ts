/** The entries that the app has filled in for the system's calendar form. */
export const createCalendar = () => ({ entries: [] as unknown[] })

export const calendarAnswers = (calendar: ReturnType<typeof createCalendar>) => ({
  expo: {
    ExpoCalendar: {
      async createEventInCalendarAsync(entry: unknown) {
        calendar.entries.push(entry)
        return { action: 'saved', id: '1' }
      },
    },
  },
})
