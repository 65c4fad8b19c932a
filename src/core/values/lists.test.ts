import { formatColumnData, isFiltered } from './lists'

test.each([
  { items: 5, blanks: ['blank-2'] },
  { items: 4, blanks: ['blank-1', 'blank-2'] },
  { items: 6, blanks: [] },
  { items: 0, blanks: [] },
])('$items items in three columns are filled up with $blanks', ({ items, blanks }) => {
  const list: object[] = Array.from({ length: items }, () => ({}))
  expect(formatColumnData(list, 3).slice(items)).toEqual(blanks.map(key => ({ key, empty: true })))
  expect(list).toHaveLength(items + blanks.length)
})

test('a filter compares exactly', () => {
  expect(isFiltered([3], ['3'], [4])).toBe(false)
  expect(isFiltered([3, 4], ['3'], [4])).toBe(true)
  expect(isFiltered([], [3], [4])).toBe(false)
})
