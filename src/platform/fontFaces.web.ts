import { Asset } from 'expo-asset'
import type * as Phone from './fontFaces'
import { latinLetters } from './latinLetters.web'

const files: Record<Phone.LatinFace, number> = {
  'RobotoCondensed-Light': require('../assets/fonts/RobotoCondensed-Light.woff2') as number,
  'RobotoCondensed-Regular': require('../assets/fonts/RobotoCondensed-Regular.woff2') as number,
  'RobotoCondensed-Bold': require('../assets/fonts/RobotoCondensed-Bold.woff2') as number,
  'Lato-Regular': require('../assets/fonts/Lato-Regular.woff2') as number,
  'Lato-Bold': require('../assets/fonts/Lato-Bold.woff2') as number,
  'Lato-Italic': require('../assets/fonts/Lato-Italic.woff2') as number,
  'Lato-BoldItalic': require('../assets/fonts/Lato-BoldItalic.woff2') as number,
}

const addressOf = (face: Phone.LatinFace) => Asset.fromModule(files[face]).uri

// A browser loads a font when a text needs it, and shows the text in another one until then.
const style = document.createElement('style')
style.textContent = (Object.keys(files) as Phone.LatinFace[])
  .map(
    face =>
      `@font-face { font-family: "${face}"; src: url("${addressOf(face)}"); ` +
      `font-display: swap; unicode-range: ${latinLetters} }`,
  )
  .join('\n')
document.head.append(style)

export const loadFace: typeof Phone.loadFace = face =>
  // After a failure, the text that needs the font requests it again.
  void document.fonts.load(`1em "${face}"`).catch(() => undefined)

// Every page needs these, in all languages, and at the start there is nothing else to load.
loadFace('RobotoCondensed-Regular')
loadFace('RobotoCondensed-Bold')

/** With the app's own copy, a web page that contains these fonts has its final height at once. */
const held: FontFace[] = []

export const readFontFile: typeof Phone.readFontFile = async face => {
  const font = await (await fetch(addressOf(face))).blob()
  const reader = new FileReader()
  const isRead = new Promise((resolve, reject) => {
    reader.onload = resolve
    reader.onerror = reject
  })
  reader.readAsDataURL(font)
  await isRead
  const address = reader.result as string
  held.push(await new FontFace(face, `url(${address})`).load())
  return address
}
