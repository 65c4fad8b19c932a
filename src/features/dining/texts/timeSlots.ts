const MINUTES_OF_DAY = 24 * 60

function toMinutes(time: string): number {
  const [, hours, minutes] = /^([01]?\d|2[0-4]):([0-5]\d)/.exec(time) ?? []
  return Number(hours) * 60 + Number(minutes)
}

function toTime(minutes: number): string {
  const twoDigits = (number: number) => String(number).padStart(2, '0')
  return `${twoDigits(Math.floor(minutes / 60))}:${twoDigits(minutes % 60)}`
}

/** Includes the first time at or after the end, but none after midnight. */
export function getTimeIntervals(start?: string | null, end?: string | null): string[] {
  if (!start || !end) return []
  const [first, last] = [toMinutes(start), toMinutes(end)]
  if (Number.isNaN(first) || Number.isNaN(last)) return []
  const step = first % 10 === 0 && last % 10 === 0 ? 30 : 15
  const slots = [toTime(first)]
  for (let slot = first; slot < last && slot + step < MINUTES_OF_DAY;) {
    slot += step
    slots.push(toTime(slot))
  }
  return slots
}
