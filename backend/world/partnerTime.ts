// The restaurants' dates and times are those of Hong Kong, wherever the stand-in runs.

const AHEAD_MS = 8 * 3_600_000

const toLocal = (moment: number) => new Date(moment + AHEAD_MS).toISOString()

/** YYYY/MM/DD */
export const toPartnerDay = (moment: number) => toLocal(moment).slice(0, 10).replaceAll('-', '/')

/** HH:mm */
export const toPartnerTime = (moment: number) => toLocal(moment).slice(11, 16)

/** The time in milliseconds for a day and time in these formats; NaN for anything else. */
export function toMoment(day: string, time: string): number {
  if (!/^\d{4}\/\d{2}\/\d{2}$/.test(day) || !/^\d{2}:\d{2}$/.test(time)) return NaN
  return Date.parse(`${day.replaceAll('/', '-')}T${time}:00+08:00`)
}
