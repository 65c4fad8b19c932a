import { Platform } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { LanguageCode } from '@/core/language/languageCodes'
import { type LatinFace, loadFace, readFontFile } from '@/platform/fontFaces'

const isBrowser = Platform.OS === 'web'

// Traditional and Simplified Chinese share code points whose shapes differ, so a browser that may choose
// for itself mixes them, or takes a serif face.
const traditionalFaces =
  'PingFang HK, PingFang TC, Noto Sans HK, Noto Sans TC, Noto Sans CJK HK, Noto Sans CJK TC, Microsoft JhengHei, sans-serif'
const chineseFaces: Record<LanguageCode, string> = {
  en: traditionalFaces,
  tc: traditionalFaces,
  sc: 'PingFang SC, Noto Sans SC, Noto Sans CJK SC, Microsoft YaHei, sans-serif',
}

/**
 * The `fontFamily` of a text in the interface language: a Latin face, or without one the phone's own,
 * which is the one for Chinese. Phones find the face for Chinese words in a Latin text by themselves.
 */
export function fontFamily(latinFace?: LatinFace): string | undefined {
  if (!isBrowser) return latinFace
  const chinese = chineseFaces[i18n.locale]
  return latinFace ? `${latinFace}, ${chinese}` : chinese
}

/** The faces that the first pages need besides the condensed one, which comes with the app. */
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

/** What `getPageFaces` answers with, where the files are there already. */
export const findPageFaces = () => (pageFaces === undefined ? undefined : withFamily(pageFaces))

/**
 * The styles that give an HTML text the app's typeface, in both its weights. Such a text shares nothing
 * with the app, so it has to bring the font files along.
 */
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
