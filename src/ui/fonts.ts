import { Platform } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { LanguageCode } from '@/core/language/languageCodes'
import { type LatinFace, loadFace, readFontFile } from '@/platform/fontFaces'

const isBrowser = Platform.OS === 'web'

// Browsers need a list of fonts, as Traditional and Simplified shapes share code points and would be mixed.
const traditionalFaces =
  'PingFang HK, PingFang TC, Noto Sans HK, Noto Sans TC, Noto Sans CJK HK, Noto Sans CJK TC, Microsoft JhengHei, sans-serif'
const chineseFaces: Record<LanguageCode, string> = {
  en: traditionalFaces,
  tc: traditionalFaces,
  sc: 'PingFang SC, Noto Sans SC, Noto Sans CJK SC, Microsoft YaHei, sans-serif',
}

/** By default the phone's own font, for Chinese. Phones find it for Chinese words in a Latin text, too. */
export function fontFamily(latinFace?: LatinFace): string | undefined {
  if (!isBrowser) return latinFace
  const chinese = chineseFaces[i18n.locale]
  return latinFace ? `${latinFace}, ${chinese}` : chinese
}

/** Loads the fonts that the first pages need, except the condensed one, which is part of the app. */
export function preloadFaces() {
  if (i18n.locale !== 'en') return
  loadFace('Lato-Italic')
  loadFace('Lato-Regular')
}

async function declareFace(face: Parameters<typeof readFontFile>[0], weight: number) {
  const source = `url(${await readFontFile(face)})`
  return `@font-face { font-family: Condensed; src: ${source}; font-weight: ${weight} }`
}

let pageFaces: string | undefined
let loadingFaces: Promise<string> | undefined

const withFamily = (faces: string) =>
  `${faces}\nbody { font-family: Condensed, ${chineseFaces[i18n.locale]} }`

/** The result of `getPageFaces`, if the files are loaded already. */
export const findPageFaces = () => (pageFaces === undefined ? undefined : withFamily(pageFaces))

/** The fonts for an HTML text, which is shown in a page of its own, so the styles include the files. */
export async function getPageFaces(): Promise<string> {
  loadingFaces ??= Promise.all([
    declareFace('RobotoCondensed-Regular', 400),
    declareFace('RobotoCondensed-Bold', 700),
  ]).then(faces => (pageFaces = faces.join('\n')))
  try {
    return withFamily(await loadingFaces)
  } catch {
    loadingFaces = undefined
    return withFamily('')
  }
}
