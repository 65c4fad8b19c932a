import { Platform, StyleSheet, type TextStyle } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { LatinFace } from '@/platform/fontFaces'
import { fontFamily } from '@/ui/fonts'
import { colors } from '@/ui/theme'

export type TextWeight = 'light' | 'regular' | 'bold'

type Look = {
  /** The Latin font; Chinese text uses the phone's own. */
  face: 'condensed' | 'lato' | 'latoItalic'
  weight: TextWeight
  /** Size and line height, in Latin and in Chinese. */
  latin: [size: number, line: number]
  chinese: [size: number, line: number]
  /** The space between letters, as a fraction of the size. */
  spacing?: { latin: number; chinese: number }
  isCapitals?: boolean
  color: string
  /** Figures use the Latin font in every language. */
  isFigure?: boolean
}

const looks = {
  figure: {
    face: 'condensed',
    weight: 'light',
    latin: [48, 56],
    chinese: [48, 56],
    color: colors.brown,
    isFigure: true,
  },
  screenHeading: {
    face: 'condensed',
    weight: 'bold',
    latin: [28, 34],
    chinese: [26, 36],
    color: colors.brown,
  },
  itemHeading: {
    face: 'condensed',
    weight: 'bold',
    latin: [24, 30],
    chinese: [23, 32],
    color: colors.brown,
  },
  sectionTitle: {
    face: 'lato',
    weight: 'regular',
    latin: [19, 26],
    chinese: [19, 26],
    spacing: { latin: 0.08, chinese: 0.12 },
    isCapitals: true,
    color: colors.text,
  },
  button: {
    face: 'condensed',
    weight: 'bold',
    latin: [18, 22],
    chinese: [17, 22],
    color: colors.brown,
  },
  rowTitle: {
    face: 'condensed',
    weight: 'regular',
    latin: [17, 22],
    chinese: [17, 25],
    color: colors.ink,
  },
  groupLabel: {
    face: 'condensed',
    weight: 'bold',
    latin: [17, 22],
    chinese: [17, 24],
    color: colors.ink,
  },
  field: {
    face: 'condensed',
    weight: 'regular',
    latin: [16, 22],
    chinese: [16, 22],
    color: colors.ink,
  },
  body: {
    face: 'condensed',
    weight: 'regular',
    latin: [15, 22],
    chinese: [15, 24],
    color: colors.text,
  },
  barTitle: {
    face: 'condensed',
    weight: 'regular',
    latin: [15, 20],
    chinese: [15, 20],
    color: '#000000',
  },
  /** Places, dates and short notes; in italics, except in Chinese. */
  note: {
    face: 'latoItalic',
    weight: 'regular',
    latin: [13, 18],
    chinese: [13, 18],
    color: colors.quiet,
  },
  caption: {
    face: 'condensed',
    weight: 'regular',
    latin: [13, 16],
    chinese: [13, 18],
    color: colors.quiet,
  },
  tabLabel: {
    face: 'condensed',
    weight: 'regular',
    latin: [11, 14],
    chinese: [11, 14],
    color: colors.text,
  },
} satisfies Record<string, Look>

const faces = {
  condensed: {
    light: 'RobotoCondensed-Light',
    regular: 'RobotoCondensed-Regular',
    bold: 'RobotoCondensed-Bold',
  },
  lato: { light: 'Lato-Regular', regular: 'Lato-Regular', bold: 'Lato-Bold' },
  latoItalic: { light: 'Lato-Italic', regular: 'Lato-Italic', bold: 'Lato-BoldItalic' },
} as const satisfies Record<Look['face'], Record<TextWeight, LatinFace>>

export type TextLook = keyof typeof looks

/** Pass the weight here, as each is a font family of its own, which a `fontWeight` would make bold twice. */
export function textLook(name: TextLook, weight?: TextWeight): TextStyle {
  const key = `${i18n.locale} ${name} ${weight}`
  // Browsers apply a shared style several times as fast as a new one for each text.
  return (madeLooks[key] ??= StyleSheet.create({ look: makeLook(name, weight) }).look)
}

const madeLooks: Record<string, TextStyle> = {}

function makeLook(name: TextLook, weight?: TextWeight): TextStyle {
  const look: Look = looks[name]
  const isLatin = i18n.locale === 'en' || look.isFigure
  const [fontSize, lineHeight] = isLatin ? look.latin : look.chinese
  const spacing = look.spacing?.[isLatin ? 'latin' : 'chinese']
  const shownWeight = weight ?? look.weight
  return {
    // Figures and names inside a Chinese text stay condensed and upright.
    fontFamily: fontFamily(faces[isLatin ? look.face : 'condensed'][shownWeight]),
    fontSize,
    lineHeight,
    color: look.color,
    ...(look.isCapitals && { textTransform: 'uppercase' }),
    ...(spacing !== undefined && { letterSpacing: fontSize * spacing }),
    ...(!isLatin && shownWeight === 'bold' && boldChinese),
    ...(isLatin && look.face === 'latoItalic' && Platform.OS === 'ios' && slanted),
  }
}

/** Selects the bold Chinese font, and keeps browsers from making the bold Latin one even bolder. */
const boldChinese = { fontWeight: 'bold', fontSynthesis: 'none' } as TextStyle

/** Without this, an iPhone selects the upright font of the family. */
const slanted: TextStyle = { fontStyle: 'italic' }
