import { fireEvent, render, screen } from '@testing-library/react-native'
import { PointExpiryList } from './PointExpiryList'

const showBalances = (count: number) =>
  render(
    <PointExpiryList
      balances={Array.from({ length: count }, (_, index) => ({
        balance: index + 1,
        expiryDate: '2026-09-30 23:59:59',
      }))}
    />,
  )

const shownRows = () => screen.getAllByText('Valid till 2026-09-30').length
/** A row is faded if a tap on it shows more rows. */
const tap = (row: number) => fireEvent.press(screen.getByText(`${row} Pts`))

test.each([
  { count: 5, taps: [5], rows: [5] },
  { count: 6, taps: [6, 6], rows: [6, 6] },
  { count: 7, taps: [5, 6, 5, 6, 7, 6], rows: [6, 7, 7, 7, 6, 7] },
])('$count balances after taps on rows $taps', ({ count, taps, rows }) => {
  showBalances(count)
  expect(shownRows()).toBe(Math.min(count, 6))
  const shown = taps.map(row => {
    tap(row)
    return shownRows()
  })
  expect(shown).toEqual(rows)
})
