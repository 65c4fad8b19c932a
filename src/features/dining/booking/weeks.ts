import type { Dayjs } from 'dayjs'

/** The weeks of a month, from Monday to Sunday; null for days of another month. */
export function weeksOf(month: Dayjs): (Dayjs | null)[][] {
  const daysBefore = (month.day() + 6) % 7
  const weekCount = Math.ceil((daysBefore + month.daysInMonth()) / 7)
  return Array.from({ length: weekCount }, (_week, week) =>
    Array.from({ length: 7 }, (_day, place) => {
      const day = month.add(week * 7 + place - daysBefore, 'day')
      return day.isSame(month, 'month') ? day : null
    }),
  )
}
