import { getRefusalText } from './refusalText'

const unexplained = 'Connection to server failed.\nPlease try again later.'

test.each([
  { failure: { status: 'F005', message: ['Wrong password.', 'x'] }, text: 'Wrong password.' },
  { failure: { status: 'F005', message: 'Wrong password.' }, text: 'Wrong password.' },
  { failure: { status: 'F005', message: [''] }, text: unexplained },
  { failure: { status: 'F005' }, text: unexplained },
  { failure: { status: 'M000', message: [] }, text: undefined },
  { failure: { status: 500, data: null, headers: {} }, text: undefined },
  { failure: 'Connection timed out', text: undefined },
  { failure: null, text: undefined },
])('$failure reads "$text"', ({ failure, text }) => {
  expect(getRefusalText(failure)).toBe(text)
})
