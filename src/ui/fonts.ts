import { Lato_400Regular } from '@expo-google-fonts/lato/400Regular'
import { Lato_400Regular_Italic } from '@expo-google-fonts/lato/400Regular_Italic'
import { Lato_700Bold } from '@expo-google-fonts/lato/700Bold'
import { Lato_700Bold_Italic } from '@expo-google-fonts/lato/700Bold_Italic'
import { RobotoCondensed_300Light } from '@expo-google-fonts/roboto-condensed/300Light'
import { RobotoCondensed_400Regular } from '@expo-google-fonts/roboto-condensed/400Regular'
import { RobotoCondensed_700Bold } from '@expo-google-fonts/roboto-condensed/700Bold'
import { Platform } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { LanguageCode } from '@/core/language/languageCodes'
import { useFontFaces } from '@/platform/fontFaces'

const latinFaces = {
  'RobotoCondensed-Light': RobotoCondensed_300Light,
  'RobotoCondensed-Regular': RobotoCondensed_400Regular,
  'RobotoCondensed-Bold': RobotoCondensed_700Bold,
  'Lato-Regular': Lato_400Regular,
  'Lato-Bold': Lato_700Bold,
  'Lato-Italic': Lato_400Regular_Italic,
  // The free Lato has no semibold.
  'Lato-SemiboldItalic': Lato_700Bold_Italic,
}

export type LatinFace = keyof typeof latinFaces

const isBrowser = Platform.OS === 'web'

/** Makes the app's faces known, and says when texts can be drawn in them. */
export const useAppFonts = () => useFontFaces(latinFaces)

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
