import dayjs, { type ConfigType } from 'dayjs'
import advancedFormat from 'dayjs/plugin/advancedFormat'
import { i18n } from '@/core/language/i18n'
import { changeDateLocale } from '@/core/language/languageCodes'

// "Do" in a pattern, the day with its ordinal.
dayjs.extend(advancedFormat)

// What nobody can read is written as nothing, like a date that is missing.
const readDay = (date: ConfigType) => {
  const day = dayjs(date ?? null)
  return day.isValid() ? day : null
}

export function getFormattedDate(date: ConfigType): string {
  return (date && readDay(date)?.format('YYYY-MM-DD')) || ''
}

/** The part of a date-time text before its first blank. */
export function getReceiptDate(text?: string | null): string {
  return text?.split(' ')[0] ?? ''
}

/** The date with month and day names in the interface language. */
export function getDateLabel(date: ConfigType, pattern: string): string {
  const day = readDay(date)
  return day ? changeDateLocale(day).format(pattern) : ''
}

export const homePageGetDateLabel = getDateLabel

/** The time on a clock of 12 hours, with the word for the half of the day where each language has it. */
export function getCurrentTimeWithFormat(): string {
  const now = dayjs()
  const time = now.format('h:mm')
  const half = i18n.t(now.hour() < 12 ? 'txt_time_am' : 'txt_time_pm')
  return i18n.locale === 'en' ? `${time} ${half}` : half + time
}
