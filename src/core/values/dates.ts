import dayjs, { type ConfigType } from 'dayjs'
import advancedFormat from 'dayjs/plugin/advancedFormat'
import { i18n } from '@/core/language/i18n'
import { changeDateLocale } from '@/core/language/languageCodes'

// Needed for "Do" in a pattern, the day with its ordinal.
dayjs.extend(advancedFormat)

// An invalid date is written as an empty text, like a missing one.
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

/** Chinese begins with the largest unit, writes a word after each, and has no comma between them. */
const toChinese = (pattern: string, half: string) =>
  pattern
    .replace('MMM YYYY', 'YYYY年MMM')
    .replace('MMM DD', 'MMMD日')
    .replace(/hh?:mm ?A/, `[${half}]h:mm`)
    .replaceAll(', ', ' ')

/** The date in the interface language; the pattern is given in English order. */
export function getDateLabel(date: ConfigType, pattern: string): string {
  const day = readDay(date)
  if (!day) return ''
  const half = i18n.t(day.hour() < 12 ? 'txt_time_am' : 'txt_time_pm')
  return changeDateLocale(day).format(i18n.locale === 'en' ? pattern : toChinese(pattern, half))
}

export const homePageGetDateLabel = getDateLabel

/** The time on a 12-hour clock, with the word for AM or PM where the language puts it. */
export const getCurrentTimeWithFormat = () => getDateLabel(dayjs(), 'h:mm A')
