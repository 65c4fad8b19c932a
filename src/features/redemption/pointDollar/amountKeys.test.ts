import { isKeyDisabled, keyRows, pressKey } from './amountKeys'

test.each([
  ['1', 'delete', '0'],
  ['0', 'delete', '0'],
  ['0', '7', '7'],
  ['12', '00', '1200'],
  ['120', 'delete', '12'],
] as const)('%s and the key %s make %s', (amount, key, result) => {
  expect(pressKey(amount, key)).toBe(result)
})

test.each([
  ['0', ['00', '0']],
  ['1234', []],
  ['12345', ['00']],
  ['123456', ['1', '2', '3', '4', '5', '6', '7', '8', '9', '00', '0']],
  ['1234567', ['1', '2', '3', '4', '5', '6', '7', '8', '9', '00', '0']],
])('at %s these keys are dead: %j', (amount, dead) => {
  expect(keyRows.flat().filter(key => isKeyDisabled(amount, key))).toEqual(dead)
})
