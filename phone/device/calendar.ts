/** What the app has put into the system's own form for new entries. */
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
