import { toNumber, toText, toWholeNumber } from './fileValues'

test.each([
  { value: '7.50 km', text: '7.50 km', number: 7.5, whole: 7 },
  { value: 7.5, text: '7.5', number: 7.5, whole: 7 },
  { value: 'north', text: 'north', number: 0, whole: NaN },
  { value: null, text: '', number: 0, whole: NaN },
  { value: { en: '7' }, text: '', number: 0, whole: NaN },
])('$value is read as "$text", $number and $whole', ({ value, text, number, whole }) => {
  expect([toText(value), toNumber(value), toWholeNumber(value)]).toEqual([text, number, whole])
})
