import { containsAlphaNumeric, isNumLen8, validateEmail } from './validation'

test.each([
  ['ann@example.org', true],
  ['ann.lee-wong@mail-1.example.com.hk', true],
  ['ann@example.info', false],
  ['ann@example', false],
  ['ann..lee@example.org', false],
  ['ann@example.org ', false],
  ['', false],
])('%j is an e-mail address: %s', (text, expected) => {
  expect(validateEmail(text)).toBe(expected)
})

test('a long text without an address is refused at once', () => {
  const start = performance.now()
  expect(validateEmail('a'.repeat(50_000))).toBe(false)
  expect(validateEmail(`a@${'a.abcd'.repeat(10_000)}`)).toBe(false)
  expect(performance.now() - start).toBeLessThan(500)
})

test('a password has letters and digits, a phone number digits alone', () => {
  const passwords = ['abc123', '1a', 'abcdef', '123456', 'abc-123', '']
  expect(passwords.filter(containsAlphaNumeric)).toEqual(['abc123', '1a'])
  expect(['51234567', '5123456', '5123456a', '51234567\n'].filter(isNumLen8)).toEqual(['51234567'])
})
