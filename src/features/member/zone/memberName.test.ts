import { getMemberName } from './memberName'

const english = { firstNameLang1: 'Julian', lastNameLang1: 'Ho' }
const chinese = { firstNameLang2: '子軒', lastNameLang2: '何' }

test.each([
  { names: { ...english, ...chinese }, name: 'Julian Ho' },
  { names: { ...chinese, lastNameLang1: '' }, name: '何子軒' },
  { names: { firstNameLang2: 'Julian', lastNameLang2: 'Ho' }, name: 'Julian Ho' },
  { names: { firstNameLang1: 'Julian' }, name: 'Julian' },
  { names: {}, name: '' },
])('the card of $names says "$name"', ({ names, name }) => {
  expect(getMemberName(names)).toBe(name)
})
