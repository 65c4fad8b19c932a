import { type TranslationKey, translations } from './tables'

const keys = Object.keys(translations) as TranslationKey[]

/** All words that callers replace: `{{name}}`, and `%name` except in "%OFF". */
function findTokens(value: unknown): string[] {
  return (JSON.stringify(value).match(/\{\{\w+\}\}|%[a-z]+/g) ?? []).sort()
}

test.each([
  { language: 'Traditional Chinese', code: 'tc' },
  { language: 'Simplified Chinese', code: 'sc' },
] as const)('$language has the placeholders of the English texts', ({ code }) => {
  const differing = keys.filter(
    key => String(findTokens(translations[key][code])) !== String(findTokens(translations[key].en)),
  )
  expect(differing).toEqual([])
})

const simplifiedOnly =
  '请车场码时费换积选输务条确奖励择个订暂开间员会应为厅离证数点试该缴设验关钟页双号'
const traditionalOnly =
  '請車場碼時費換積選輸務條確獎勵擇個訂暫開間員會應為廳離證數點試該繳設驗關鐘頁雙號'

test.each([
  { language: 'Traditional Chinese', code: 'tc', foreign: simplifiedOnly },
  { language: 'Simplified Chinese', code: 'sc', foreign: traditionalOnly },
] as const)('$language holds no character of the other script', ({ code, foreign }) => {
  const mixed = keys.filter(key =>
    [...foreign].some(c => JSON.stringify(translations[key][code]).includes(c)),
  )
  expect(mixed).toEqual([])
})

// Brand names, currency words and the few texts that stay English in every language.
const sameInAllLanguages: TranslationKey[] = [
  'txt_dining_special_item_name_and_quantity',
  'txt_face_id',
  'txt_flash_deal_tab',
  'txt_inbox_tab_the_vantor',
  'txt_inbox_vip_detail',
  'txt_label_HKD',
  'txt_label_discount_rate_unit',
  'txt_parking_receipt_image_for_bonus_registration_upload_failed',
  'txt_point_dollar',
  'txt_qelo',
  'txt_quick_link_flash_deal',
  'txt_select_payment_label_HKD',
  'txt_sort_a_z',
  'txt_touch_id',
]

test.each([
  { language: 'Traditional Chinese', code: 'tc' },
  { language: 'Simplified Chinese', code: 'sc' },
] as const)('$language leaves no other text in English', ({ code }) => {
  const untranslated = keys.filter(key => {
    const words = JSON.stringify(translations[key][code]).replace(/\{\{\w+\}\}/g, '')
    const isAddress = key.startsWith('url_') || key.endsWith('_link')
    return !isAddress && /[a-z]/i.test(words) && !/\p{Script=Han}/u.test(words)
  })
  expect(untranslated.sort()).toEqual(sameInAllLanguages)
})
