import dayjs from 'dayjs'
import { i18n } from './i18n'
import { escapeDoubleQuote, getInfoByLanguageObj, queryStringParams } from './i18nHelpers'
import {
  createLanguageObjectLongTag,
  createLanguageObjectShortTag,
  retrieveTextByLangTag,
} from './langObjects'
import { MALL_LANG_TAG, VIP_MALL_LANG_TAG } from './langTags'
import {
  changeDateLocale,
  getLanguageCodeFromLanguageSetting,
  getLocaleCodeFromLanguageSetting,
  getLocaleISOCodeFromLanguageSetting,
  getLocalizedTextNameLangObj,
  getLongLanguageCode,
  getValidLanguageCodeForParkingVacancy,
} from './languageCodes'

beforeEach(() => {
  i18n.locale = 'en'
})

test('builds a record of texts, or none when every language is empty', () => {
  expect(createLanguageObjectShortTag({ en: 'Zarvo' })).toEqual({ en: 'Zarvo', sc: '', tc: '' })
  expect(createLanguageObjectShortTag({ en: '', sc: '', tc: null })).toBeNull()
  expect(createLanguageObjectShortTag(undefined)).toBeNull()
  const longTags = { en: 'Zarvo', 'zh-cn': '泽孚', 'zh-tw': '澤孚' }
  expect(createLanguageObjectLongTag(longTags)).toEqual({ en: 'Zarvo', sc: '泽孚', tc: '澤孚' })
  expect(createLanguageObjectLongTag({ 'zh-tw': '' })).toBeNull()
})

test('picks the text of the interface language and never another one', () => {
  const names = { nameLang1: 'Zarvo', nameLang2: '澤孚', nameLang3: '泽孚' }
  const mallName = { en: 'Zarvo', tc: '澤孚', sc: '' }
  i18n.locale = 'sc'
  expect(getInfoByLanguageObj(mallName)).toBe('')
  expect(getInfoByLanguageObj(null)).toBe('')
  expect(retrieveTextByLangTag(names, VIP_MALL_LANG_TAG)).toBe('泽孚')
  expect(getLocalizedTextNameLangObj('tc', names)).toBe('澤孚')
  i18n.locale = 'tc'
  expect(retrieveTextByLangTag(mallName, MALL_LANG_TAG)).toBe('澤孚')
  expect(() => retrieveTextByLangTag(null, MALL_LANG_TAG)).toThrow()
})

test.each([
  { long: 'eng', short: 'en', vacancy: 'en_us', payment: 'en_US', iso: 'en' },
  { long: 'tch', short: 'tc', vacancy: 'zh_hk', payment: 'zh_HK', iso: 'zh-HK' },
  { long: 'sch', short: 'sc', vacancy: 'en_us', payment: 'zh_SC', iso: 'zh-CN' },
  { long: undefined, short: 'en', vacancy: 'en_us', payment: 'en_US', iso: 'en' },
])('names the language $long to each partner', ({ long, short, vacancy, payment, iso }) => {
  expect(getLongLanguageCode(short)).toBe(long ?? 'eng')
  expect(getLanguageCodeFromLanguageSetting(long)).toBe(short)
  expect(getValidLanguageCodeForParkingVacancy(long)).toBe(vacancy)
  expect(getLocaleCodeFromLanguageSetting(long)).toBe(payment)
  expect(getLocaleISOCodeFromLanguageSetting(long)).toBe(iso)
})

test.each([
  { locale: 'en', day: 'Fri' },
  { locale: 'tc', day: '週五' },
  { locale: 'sc', day: '周五' },
] as const)('names days in $locale', ({ locale, day }) => {
  i18n.locale = locale
  expect(changeDateLocale(dayjs('2026-12-25')).format('ddd')).toBe(day)
})

test('joins parameters as they come and escapes double quotes alone', () => {
  expect(queryStringParams({ r_id: 5, lang: 'en', dishes: [1, 2], none: [] })).toBe(
    'r_id=5&lang=en&dishes=1,2&none=',
  )
  expect(escapeDoubleQuote(`Chef's "best"`)).toBe(`Chef's \\"best\\"`)
})
