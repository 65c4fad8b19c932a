import { fireEvent, render, screen } from '@testing-library/react-native'
import dayjs from 'dayjs'
import { useState } from 'react'
import { i18n } from '@/core/language/i18n'
import { BookingCalendar } from './BookingCalendar'
import { weeksOf } from './weeks'

const dateOnSelected = jest.fn()

function Calendar({ minDate }: { minDate: string }) {
  const [date, setDate] = useState(dayjs().format('YYYY/MM/DD'))
  dateOnSelected.mockImplementation(setDate)
  const days = { minDate, maxDate: '2026/10/04' }
  return <BookingCalendar {...days} selectedDate={date} dateOnSelected={dateOnSelected} />
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))
const chosenDays = () => screen.queryAllByRole('button', { selected: true })

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-08-07T10:00:00') })
  dateOnSelected.mockClear()
})
afterEach(() => {
  jest.useRealTimers()
  i18n.locale = 'en'
})

test('opens at the first free day, and tells of each that is pressed', () => {
  render(<Calendar minDate="2026/09/02" />)
  expect(screen.getByText('SEPTEMBER 2026')).toBeOnTheScreen()
  expect(chosenDays()).toHaveLength(1)
  press('1 SEPTEMBER 2026')
  press('30 SEPTEMBER 2026')
  press('Next month')
  expect(chosenDays()).toEqual([])
  press('4 OCTOBER 2026')
  press('5 OCTOBER 2026')
  expect(dateOnSelected.mock.calls.flat()).toEqual(['2026/09/02', '2026/09/30', '2026/10/04'])
  press('Previous month')
  press('Previous month')
  expect(screen.getByText('AUGUST 2026')).toBeOnTheScreen()
})

test('months and days have their names in each language', () => {
  i18n.locale = 'tc'
  render(<Calendar minDate="2026/08/07" />)
  expect(screen.getByText('2026年8月')).toBeOnTheScreen()
  press('2026年8月31日')
  const names = screen.getAllByText(/^週/, { includeHiddenElements: true })
  expect([names[0], names[6]]).toMatchObject([
    { props: { children: '週一' } },
    { props: { children: '週日' } },
  ])
})

test.each([
  ['2026-08', 6, '.....12'],
  ['2026-06', 5, '1234567'],
  ['2027-02', 4, '1234567'],
  ['2026-11', 6, '......1'],
])('%s has %i weeks, which run from Monday to Sunday', (month, count, first) => {
  const weeks = weeksOf(dayjs(`${month}-01`))
  expect(weeks).toHaveLength(count)
  expect(weeks[0]!.map(day => day?.date() ?? '.').join('')).toBe(first)
})
