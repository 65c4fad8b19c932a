import { findRefusal, getRefusalText } from './refusalText'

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

test.each([
  { reply: { status: 'S000', content: 'token' }, refusal: undefined },
  { reply: { status: 'F005', message: 'No.' }, refusal: { status: 'F005', message: 'No.' } },
  { reply: { status: 'S000', content: null }, refusal: { status: 'E000' } },
  { reply: {}, refusal: { status: 'E000' } },
  { reply: null, refusal: { status: 'E000' } },
])('$reply refuses with $refusal', ({ reply, refusal }) => {
  expect(findRefusal(reply)).toEqual(refusal)
})
