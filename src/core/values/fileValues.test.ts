import { readEntries, readNamedLists, toDate, toNumber, toText, toWholeNumber } from './fileValues'

test.each([
  { value: '7.50 km', text: '7.50 km', number: 7.5, whole: 7 },
  { value: 7.5, text: '7.5', number: 7.5, whole: 7 },
  { value: 'north', text: 'north', number: 0, whole: NaN },
  { value: null, text: '', number: 0, whole: NaN },
  { value: { en: '7' }, text: '', number: 0, whole: NaN },
])('$value is read as "$text", $number and $whole', ({ value, text, number, whole }) => {
  expect([toText(value), toNumber(value), toWholeNumber(value)]).toEqual([text, number, whole])
})

test('a date that nobody can read is not the same as none', () => {
  expect(toDate('24-12-2026 10:30:00')).toEqual(new Date(2026, 11, 24, 10, 30))
  expect(toDate('')).toBeNull()
  expect(toDate('soon')?.getTime()).toBeNaN()
})

test('entries that make no sense are left out', () => {
  const hasId = ({ id }: { id?: number }) => id !== undefined
  expect(readEntries([{ id: 1 }, null, {}, 'text'], hasId)).toEqual([{ id: 1 }])
  expect(readNamedLists({ one: [null, { id: 2 }], status: 'S000' }, hasId)).toEqual({
    one: [{ id: 2 }],
  })
  expect(() => readEntries(undefined, hasId)).toThrow('no list')
})
