import { i18n } from '@/core/language/i18n'
import { getMemberName } from './memberName'

const english = { firstNameLang1: 'Julian', lastNameLang1: 'Ho' }
const chinese = { firstNameLang2: '子軒', lastNameLang2: '何' }

afterEach(() => {
  i18n.locale = 'en'
})

test.each([
  { locale: 'en', names: { ...english, ...chinese }, name: 'Julian Ho' },
  { locale: 'tc', names: { ...english, ...chinese }, name: '何子軒' },
  {
    locale: 'tc',
    names: { ...english, firstNameLang2: null, lastNameLang2: null },
    name: 'Julian Ho',
  },
  { locale: 'en', names: { ...chinese, firstNameLang1: null, lastNameLang1: '' }, name: '何子軒' },
  { locale: 'en', names: { firstNameLang1: 'Julian' }, name: 'Julian' },
  { locale: 'en', names: { firstNameLang1: null, lastNameLang1: null }, name: '' },
] as const)('in $locale the card of $names says "$name"', ({ locale, names, name }) => {
  i18n.locale = locale
  expect(getMemberName(names)).toBe(name)
})
