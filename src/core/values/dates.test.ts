import { i18n } from '@/core/language/i18n'
import { getCurrentTimeWithFormat, getDateLabel, getFormattedDate } from './dates'

afterEach(() => {
  i18n.locale = 'en'
  jest.useRealTimers()
})

test.each([
  { locale: 'en', pattern: 'D MMM (ddd)', label: '5 Dec (Sat)' },
  { locale: 'en', pattern: 'Do MMM', label: '5th Dec' },
  { locale: 'en', pattern: 'MMM DD', label: 'Dec 05' },
  { locale: 'en', pattern: 'ddd, hh:mmA', label: 'Sat, 01:07PM' },
  { locale: 'tc', pattern: 'MMMDo(dd)', label: '12月5日(六)' },
  { locale: 'tc', pattern: 'MMM DD', label: '12月5日' },
  { locale: 'sc', pattern: 'MMM YYYY', label: '2026年12月' },
  { locale: 'sc', pattern: 'hh:mm A', label: '下午1:07' },
  { locale: 'tc', pattern: 'ddd, hh:mmA', label: '週六 下午1:07' },
  { locale: 'tc', pattern: 'YYYY-MM-DD (ddd)', label: '2026-12-05 (週六)' },
] as const)('$locale writes "$pattern" as $label', ({ locale, pattern, label }) => {
  i18n.locale = locale
  expect(getDateLabel(new Date(2026, 11, 5, 13, 7), pattern)).toBe(label)
})

test.each([
  ['en', 0, '12:07 AM'],
  ['en', 13, '1:07 PM'],
  ['tc', 11, '上午11:07'],
  ['sc', 12, '下午12:07'],
] as const)('in %s, the clock at %d:07 says %s', (locale, hour, time) => {
  i18n.locale = locale
  jest.useFakeTimers({ now: new Date(2026, 11, 25, hour, 7) })
  expect(getCurrentTimeWithFormat()).toBe(time)
})

test.each([
  ['2027-01-02 10:30:00.0', '2027-01-02'],
  ['soon', ''],
  ['', ''],
  [null, ''],
  [undefined, ''],
])('the day of %j is written "%s"', (date, label) => {
  expect([getFormattedDate(date), getDateLabel(date, 'YYYY-MM-DD')]).toEqual([label, label])
})
