import { i18n } from '@/core/language/i18n'
import { getCurrentTimeWithFormat, getDateLabel, getFormattedDate } from './dates'

afterEach(() => {
  i18n.locale = 'en'
  jest.useRealTimers()
})

test.each([
  { locale: 'en', pattern: 'D MMM (ddd)', label: '25 Dec (Fri)', time: '1:07 PM' },
  { locale: 'en', pattern: 'Do MMM', label: '25th Dec', time: '1:07 PM' },
  { locale: 'tc', pattern: 'MMMDo(dd)', label: '12月25日(五)', time: '下午1:07' },
  { locale: 'sc', pattern: 'MMMDo(dd)', label: '12月25日(五)', time: '下午1:07' },
] as const)('$locale writes $label and $time', ({ locale, pattern, label, time }) => {
  i18n.locale = locale
  jest.useFakeTimers({ now: new Date(2026, 11, 25, 13, 7) })
  expect(getDateLabel(new Date(), pattern)).toBe(label)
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
