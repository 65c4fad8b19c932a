import { getInputErrors, octopusRegisterCheck } from './carInfoErrors'

test.each([
  ['12345678', '6', true],
  ['123456789', '3', true],
  ['12345678', '2', false],
  ['00000000', '0', true],
  ['12345678', ':', false],
  ['1234567a', '6', false],
])('the Octopus %s (%s) is right: %s', (cardNo, checkDigit, isRight) => {
  expect(octopusRegisterCheck(cardNo, checkDigit)).toBe(isRight)
})

const right = {
  lpn: 'AB-12',
  cardType: 1,
  cardNo: '12345678',
  valueValidating: '6',
  termsConditionChecked: true,
}
const bankCard = { cardType: 2, cardNo: '123456XXXXXX7890' }

test.each([
  [{}, null],
  [{ cardNo: '1234567' }, 'Please input Octopus number'],
  [{ valueValidating: '' }, 'Please input Octopus number'],
  [{ valueValidating: '2' }, 'Please input valid Octopus number'],
  [{ ...bankCard, valueValidating: '1234567890' }, null],
  [
    { ...bankCard, valueValidating: null },
    'Please input the first 6 digits and the last 4 digits of your card.',
  ],
  [
    { ...bankCard, valueValidating: '12345678a0' },
    'Please enter the card number as a numeric value',
  ],
])('a card with %j is answered with %s', (card, cardNoErrorText) => {
  expect(getInputErrors({ ...right, ...card })).toEqual({
    cardNoErrorText,
    lpnErrorText: null,
    termsAgreementErrorText: null,
  })
})

test.each([
  ['', 'Please input your vehicle plate no.'],
  ['AB 12', 'Please input valid vehicle plate no.'],
  ['港12', 'Please input valid vehicle plate no.'],
])('the plate "%s" is wrong', (lpn, lpnErrorText) => {
  expect(getInputErrors({ ...right, lpn })).toMatchObject({ lpnErrorText })
})
