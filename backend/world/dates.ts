import dayjs, { type Dayjs } from 'dayjs'

/** As the services write a moment. */
export function toServiceDate(date: Dayjs = dayjs()): string {
  return date.format('YYYY-MM-DD HH:mm:ss')
}

/** As most fields of the content files write it. */
export function toFileDate(date: Dayjs): string {
  return date.format('DD-MM-YYYY HH:mm:ss')
}
