import { getLocales, type Locale } from 'expo-localization'
import { withColon } from './colon'
import { getDeviceLanguage, i18n, type TextKey } from './i18n'
import { i18nTranslator } from './i18nHelpers'

jest.mock('expo-localization', () => ({ getLocales: jest.fn(() => [{ languageTag: 'en' }]) }))

beforeEach(() => {
  i18n.locale = 'en'
})

test.each([
  { languageTag: 'zh-Hant-HK', languageScriptCode: 'Hant', language: 'tc' },
  { languageTag: 'zh-Hans-HK', languageScriptCode: 'Hans', language: 'sc' },
  { languageTag: 'zh-HK', languageScriptCode: null, language: 'tc' },
  { languageTag: 'zh-TW', languageScriptCode: null, language: 'tc' },
  { languageTag: 'zh-hant', languageScriptCode: null, language: 'tc' },
  { languageTag: 'zh-Hans-TW', languageScriptCode: null, language: 'sc' },
  { languageTag: 'zh-SG', languageScriptCode: null, language: 'sc' },
  { languageTag: 'zh', languageScriptCode: null, language: 'sc' },
  { languageTag: 'en-HK', languageScriptCode: null, language: 'en' },
  { languageTag: 'fr-FR', languageScriptCode: 'Latn', language: 'en' },
])(
  'a device in $languageTag starts in $language',
  ({ languageTag, languageScriptCode, language }) => {
    const languageCode = languageTag.slice(0, 2)
    const favourite = { languageTag, languageCode, languageScriptCode } as Locale
    const second = {
      languageTag: 'zh-HK',
      languageCode: 'zh',
      languageScriptCode: 'Hant',
    } as Locale
    jest.mocked(getLocales).mockReturnValueOnce([favourite, second])
    expect(getDeviceLanguage()).toBe(language)
  },
)

test('fills every placeholder, and shows the gap where a value is missing', () => {
  const slot = { start: '10:00', end: '11:00', remainQuota: 0, quota: 20 }
  expect(i18n.t('txt_event_timeslot_label', slot)).toBe('10:00 - 11:00 (Quota 0/20)')
  expect(i18n.t('txt_left', { value: '{{value}}' })).toBe('{{value}} Left')
  expect(i18n.t('txt_available_at_malls', { count: null })).toContain('count')
})

test('an empty text is a text, an unknown key shows itself in every language', () => {
  expect(i18n.t('txt_confirm_to_proceed')).toBe('')
  i18n.locale = 'sc'
  expect(i18n.t('txt_tail_of_redeem_hours')).toBe('')
  expect(i18n.t('toString' as TextKey)).toMatch(/sc.*toString/)
})

test('a colon is the language’s own', () => {
  expect(withColon('Coupon ID', 'CC2006')).toBe('Coupon ID: CC2006')
  expect(withColon('Terms')).toBe('Terms:')
  i18n.locale = 'tc'
  expect(withColon('條款及細則')).toBe('條款及細則：')
})

test('gives lists that callers may sort', () => {
  i18n.t('txt_salute').reverse()
  expect(i18n.t('txt_salute').map(({ name }) => name)).toEqual(['MR', 'MRS', 'MS/MISS'])
  expect(i18n.t('txt_month_names', { locale: 'tc' })[11]).toBe('12月')
})

test('a fixed language wins over the current one and over the options', () => {
  expect(i18nTranslator.tc('txt_all_malls')).toBe('所有商場')
  expect(i18nTranslator.en('txt_all_malls', { locale: 'sc' })).toBe('ALL MALLS')
  expect(i18n.locale).toBe('en')
})

test('tells its listeners about a change of language, once', () => {
  const listener = jest.fn()
  const unsubscribe = i18n.subscribe(listener)
  i18n.locale = 'tc'
  i18n.locale = 'tc'
  unsubscribe()
  i18n.locale = 'sc'
  expect(listener).toHaveBeenCalledTimes(1)
  expect(i18n.t('txt_cancel')).toBe('取消')
})
