/*
 * Checks when `useRecords` reads again and when it renders again, against a real database that is
 * emptied before each test. The helpers write in transactions, and `follow` records both the reads
 * and the results drawn.
 */
import { act, renderHook } from '@testing-library/react-native'
import { localDatabase, startEmptyDatabase } from './localDatabase'
import { useRecords } from './useRecords'

/**
 * `act` lets React finish the renderings that a write causes before the test looks at them.
 */
const write = (change: (database: ReturnType<typeof localDatabase.current>) => void) =>
  act(() => {
    const database = localDatabase.current()
    database.write(() => change(database))
  })
const bookmark = (objectId: string) =>
  write(database => void database.create('BookmarkedBrand', { objectId }))
const search = (keyword: string) =>
  write(database => void database.create('SearchHistory', { keyword, addedTimeStamp: 1 }))

/** Counts the searches, and keeps what each rendering has found. */
function follow<Found>(find: () => Found) {
  const look = jest.fn(find)
  const drawn: Found[] = []
  const { rerender } = renderHook(() => void drawn.push(useRecords(look)))
  return { look, drawn, rerender: () => rerender(undefined) }
}

beforeEach(startEmptyDatabase)

test('it reads again only after changes to its records, and renders only if the result differs', () => {
  const hasBookmark = () =>
    localDatabase.current().objectForPrimaryKey('BookmarkedBrand', '7') !== null
  const { look, drawn } = follow(hasBookmark)
  // A search is of another type than the one `look` reads, so it causes no second read.
  search('tea')
  expect(look).toHaveBeenCalledTimes(1)
  // Bookmark 8 is of the type that was read, so `look` runs again, but the answer is still false
  // and nothing is drawn.
  bookmark('8')
  expect(look).toHaveBeenCalledTimes(2)
  expect(drawn).toEqual([false])
  bookmark('7')
  expect(drawn).toEqual([false, true])
  write(database => database.delete('BookmarkedBrand', '7'))
  expect(drawn).toEqual([false, true, false])
})

test('a new list of the same records is the old one, also in the next drawing', () => {
  const findOthers = () =>
    localDatabase
      .current()
      .objects('BookmarkedBrand')
      .filter(({ objectId }) => objectId !== '7')
  bookmark('8')
  const { drawn, rerender } = follow(findOthers)
  // The filter drops bookmark 7, so the new list equals the old one and this write draws nothing.
  bookmark('7')
  rerender()
  // The two drawings are the first one and the forced one.
  expect(drawn).toHaveLength(2)
  expect(drawn[1]).toBe(drawn[0])
  bookmark('9')
  expect(drawn[2]).toMatchObject([{ objectId: '8' }, { objectId: '9' }])
})

test('a change that fails has no effect', () => {
  const { look, drawn } = follow(() => localDatabase.current().objects('BookmarkedBrand').length)
  expect(() =>
    write(database => {
      // Created before the error, so that there is a change to undo.
      database.create('BookmarkedBrand', { objectId: '7' })
      throw new Error('no')
    }),
  ).toThrow('no')
  expect([look.mock.calls.length, drawn]).toEqual([1, [0]])
})
