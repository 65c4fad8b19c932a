import dayjs, { type Dayjs } from 'dayjs'

/** A date in the format of the services. */
export function toServiceDate(date: Dayjs = dayjs()): string {
  return date.format('YYYY-MM-DD HH:mm:ss')
}

/** A date in the format of most fields in the content files. */
export function toFileDate(date: Dayjs): string {
  return date.format('DD-MM-YYYY HH:mm:ss')
}
