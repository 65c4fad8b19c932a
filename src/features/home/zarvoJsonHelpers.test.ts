import { checkIfShouldShowPointExchangeMore } from './zarvoJsonHelpers'

afterEach(() => jest.useRealTimers())

test.each([
  { now: [5, 0, 0], start: '2026-06-01', end: '2026-06-05', isOpen: true },
  { now: [5, 23, 59], start: '2026-06-05', end: '2026-06-05 00:00:00', isOpen: true },
  { now: [6, 0, 0], start: '2026-06-01', end: '2026-06-05', isOpen: false },
  { now: [5, 0, 0], start: '2026-06-06', end: '2026-06-07', isOpen: false },
  { now: [5, 0, 0], start: '2026-06-01', end: undefined, isOpen: false },
  { now: [5, 0, 0], start: '2026-02-30', end: '2026-06-05', isOpen: false },
])('on June $now points convert from $start to $end: $isOpen', ({ now, start, end, isOpen }) => {
  const [day, hour, minute] = now
  jest.useFakeTimers({ now: new Date(2026, 5, day, hour, minute) })
  const days = { bubble_more_ava_start: start, bubble_more_ava_end: end }
  expect(checkIfShouldShowPointExchangeMore(days)).toBe(isOpen)
  expect(checkIfShouldShowPointExchangeMore(null)).toBe(false)
})
