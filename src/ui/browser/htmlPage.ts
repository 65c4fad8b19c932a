import type { TextStyle } from 'react-native'
import { i18n } from '@/core/language/i18n'
import {
  getLocaleISOCodeFromLanguageSetting,
  getLongLanguageCode,
} from '@/core/language/languageCodes'
import { textLook } from '@/ui/display/textLook'
import { colors, radii } from '@/ui/theme'

const sizeOf = ({ fontSize, lineHeight }: TextStyle) =>
  `font-size: ${fontSize}px !important; line-height: ${lineHeight}px !important`

/**
 * A service's text has styles in its elements themselves, so only `!important` overrules them. Browsers that darken
 * pages leave the app light, but darken its frames by themselves.
 */
const makeStyles = () => `
  html { color-scheme: only light }
  body { margin: 0; color: ${colors.text}; ${sizeOf(textLook('body'))}; overflow-wrap: break-word }
  body * {
    max-width: 100% !important; font-family: inherit !important; font-size: inherit !important;
    line-height: inherit !important; color: inherit !important; background: none !important;
  }
  body :is(h1, h2, h3, h4, h5, h6) { margin: 20px 0 4px; ${sizeOf(textLook('groupLabel'))} }
  body :is(h1, h2, h3, h4, h5, h6, b, strong, th) { font-weight: bold; color: ${colors.ink} !important }
  body a { color: ${colors.goldText} !important; text-decoration: underline 1px ${colors.gold}; text-underline-offset: 3px }
  body a * { color: inherit !important }
  body :is(sup, sub) { font-size: 11px !important; line-height: 0 !important }
  p, ul, ol, table { margin: 8px 0 }
  ul, ol { padding-left: 20px }
  li { margin: 4px 0 }
  li::marker { color: ${colors.deepGold} }
  img { height: auto !important; border-radius: ${radii.field}px }
  table { border: 1px solid ${colors.line}; border-radius: ${radii.field}px; border-spacing: 0 }
  td, th { padding: 6px 8px; text-align: left; vertical-align: top; overflow-wrap: anywhere; border: 0 solid ${colors.line} }
  tr + tr > *, thead + tbody > tr:first-child > * { border-top-width: 1px }
  td + *, th + * { border-left-width: 1px }
  body > :first-child, body > :first-child > :first-child { margin-top: 0 !important }
  body > :last-child, body > :last-child > :last-child { margin-bottom: 0 !important }`

/** An HTML fragment as a page in the style of the app's own texts. */
export function toPage(fragment: string, faces: string, isZoomable: boolean): string {
  const language = getLocaleISOCodeFromLanguageSetting(getLongLanguageCode(i18n.locale))
  const zoom = isZoomable ? '' : ', user-scalable=no'
  return `<!doctype html>
<html lang="${language}">
<head>
<meta name="viewport" content="width=device-width, initial-scale=1.0${zoom}">
<style>${faces}${makeStyles()}</style>
</head>
<body>${fragment}</body>
</html>`
}
