import { i18n } from '@/core/language/i18n'
import {
  getEventDate,
  getEventSessionList,
  getPointsDeducted,
  isComingSoon,
  isEnrollmentEnded,
  isQuotaFull,
  isQuotaFullForSession,
  moreAvailableSlotString,
} from './eventHelpers'

afterEach(() => {
  i18n.locale = 'en'
})

const [friday, evening, sunday] = ['2024-03-01T14:00', '2024-03-01T16:00', '2024-03-03T18:00']

test.each([
  ['en', 'plain', '2024-03-01, 14:00 - 16:00', '2024-03-01 14:00 to 2024-03-03 18:00'],
  [
    'en',
    'long',
    '2024-03-01 (FRI), 14:00 - 16:00',
    '2024-03-01 (FRI) 14:00 to 2024-03-03 (SUN) 18:00',
  ],
  ['en', 'days', '1 Mar (Fri)', '1 Mar (Fri) to 3 Mar (Sun)'],
  [
    'tc',
    'long',
    '2024-03-01 (週五), 14:00 - 16:00',
    '2024-03-01 (週五) 14:00至2024-03-03 (週日) 18:00',
  ],
  ['tc', 'days', '3月1日(五)', '3月1日(五)至3月3日(日)'],
  ['sc', 'days', '3月1日(五)', '3月1日(五)至3月3日(日)'],
] as const)('in %s, the %s form says when an event is', (language, form, oneDay, severalDays) => {
  i18n.locale = language
  expect(getEventDate(friday, evening, form)).toBe(oneDay)
  expect(getEventDate(friday, new Date(sunday), form)).toBe(severalDays)
})

test('a date without its end stands alone', () => {
  expect(getEventDate(friday, null)).toBe('2024-03-01 14:00')
  expect(getEventDate(null, null)).toBe('')
})

const sessions = (...remainQuotas: number[]) => ({
  eventSessionList: JSON.stringify(remainQuotas.map(remainQuota => ({ remainQuota }))),
})

test.each([
  [{ eventSessionList: '' }, true],
  [sessions(0, 0), true],
  [sessions(0, 2), false],
  [sessions(3, -3), true],
])('%j is full: %s', (event, isFull) => {
  expect(isQuotaFull(event)).toBe(isFull)
})

test('a session is full without a place, and one that does not exist is, too', () => {
  expect([0, -1, 2].map(remainQuota => isQuotaFullForSession({ remainQuota }))).toEqual([
    true,
    false,
    false,
  ])
  expect(isQuotaFullForSession(getEventSessionList({ eventSessionList: '' })[0])).toBe(true)
})

test('members join from the first day to the last, which has to be known', () => {
  const [past, future] = [new Date(Date.now() - 1000), new Date(Date.now() + 60_000)]
  const isSoon = [past, future, null].map(day => isComingSoon({ eventEnrollStartDate: day }))
  const isOver = [past, future, null].map(day => isEnrollmentEnded({ eventEnrollEndDate: day }))
  expect({ isSoon, isOver }).toEqual({ isSoon: [false, true, false], isOver: [true, false, true] })
})

test('counts time slots and points', () => {
  expect([0, 1, 2].map(moreAvailableSlotString)).toEqual([
    'and 0 more available time slot',
    'and 1 more available time slot',
    'and 2 more available time slots',
  ])
  expect(getPointsDeducted({ bonusPointRequired: 300 }, 2)).toBe(600)
  expect(getPointsDeducted({ bonusPointRequired: null }, 2)).toBe(0)
})
