import { isOutdated } from './versions'

test.each([
  ['5.16.0', '5.16.1', true],
  ['5.16.0', '5.17', true],
  ['5.16.0', '6.0.0', true],
  ['5.9.0', '5.10.0', true],
  ['5.16.0', '5.16.0', false],
  ['5.16.0', '5.15.9', false],
  ['5.16.0', '5.16', false],
  ['5.16.0', '4.99.99', false],
  ['5.16.0', 'soon', false],
  ['5.16.0', '', false],
])('an installed %s with %s required is outdated: %s', (installed, required, expected) => {
  expect(isOutdated(installed, required)).toBe(expected)
})
