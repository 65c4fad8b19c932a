/** A text in English, Traditional and Simplified Chinese, in the form of the content files. */
export type LangText = { en: string; tc: string; sc: string }

export const text = (en: string, tc: string, sc: string): LangText => ({ en, tc, sc })

export type PageLanguage = keyof LangText

/** The language codes in the addresses of the member service and the push back end. */
export type ServiceLanguage = 'eng' | 'tch' | 'sch'

const languages: Record<string, PageLanguage> = {
  eng: 'en',
  tch: 'tc',
  sch: 'sc',
  chi: 'tc',
  en: 'en',
  tc: 'tc',
  sc: 'sc',
  'en-us': 'en',
  'zh-hk': 'tc',
  'zh-cn': 'sc',
  zh_hk: 'tc',
  zh_sc: 'sc',
}

export function isServiceLanguage(code: unknown): code is ServiceLanguage {
  return code === 'eng' || code === 'tch' || code === 'sch'
}

/** The language for any code that the app uses in addresses; English for unknown codes. */
export function toPageLanguage(code: unknown): PageLanguage {
  const key = typeof code === 'string' ? code.toLowerCase() : ''
  return Object.hasOwn(languages, key) ? languages[key]! : 'en'
}

export function pickText(text: LangText, language: ServiceLanguage | PageLanguage): string {
  return text[toPageLanguage(language)]
}

export function sameText(text: string): LangText {
  return { en: text, tc: text, sc: text }
}

export function joinTexts(first: LangText, link: string, second: LangText): LangText {
  const join = (language: PageLanguage) => first[language] + link + second[language]
  return { en: join('en'), tc: join('tc'), sc: join('sc') }
}

/** A text in the numbered fields of the member service. */
export function numberedNames({ en, tc, sc }: LangText) {
  return { nameLang1: en, nameLang2: tc, nameLang3: sc }
}

/** The same for a text with another name: "brandNameLang1" and so on. */
export function numberedTexts<Field extends string>(field: Field, { en, tc, sc }: LangText) {
  return { [`${field}Lang1`]: en, [`${field}Lang2`]: tc, [`${field}Lang3`]: sc } as Record<
    `${Field}Lang${1 | 2 | 3}`,
    string
  >
}

/** The address of a page in each language. */
export function inEachLanguage(page: string): LangText {
  return { en: `${page}?lang=en`, tc: `${page}?lang=tc`, sc: `${page}?lang=sc` }
}
