import { Lato_400Regular } from '@expo-google-fonts/lato/400Regular'
import { Lato_400Regular_Italic } from '@expo-google-fonts/lato/400Regular_Italic'
import { Lato_700Bold } from '@expo-google-fonts/lato/700Bold'
import { Lato_700Bold_Italic } from '@expo-google-fonts/lato/700Bold_Italic'
import { RobotoCondensed_300Light } from '@expo-google-fonts/roboto-condensed/300Light'
import { RobotoCondensed_400Regular } from '@expo-google-fonts/roboto-condensed/400Regular'
import { RobotoCondensed_700Bold } from '@expo-google-fonts/roboto-condensed/700Bold'
import { Asset } from 'expo-asset'
import type * as Phone from './fontFaces'

const files: Record<Phone.LatinFace, number> = {
  'RobotoCondensed-Light': RobotoCondensed_300Light,
  'RobotoCondensed-Regular': RobotoCondensed_400Regular,
  'RobotoCondensed-Bold': RobotoCondensed_700Bold,
  'Lato-Regular': Lato_400Regular,
  'Lato-Bold': Lato_700Bold,
  'Lato-Italic': Lato_400Regular_Italic,
  'Lato-BoldItalic': Lato_700Bold_Italic,
}

// A browser loads a face when a text needs it, and shows the text in another one until then.
const style = document.createElement('style')
style.textContent = Object.entries(files)
  .map(([family, file]) => {
    const source = `url("${Asset.fromModule(file).uri}")`
    return `@font-face { font-family: "${family}"; src: ${source}; font-display: swap }`
  })
  .join('\n')
document.head.append(style)

export const readFontFile: typeof Phone.readFontFile = async file => {
  const font = await (await fetch(Asset.fromModule(file).uri)).blob()
  const reader = new FileReader()
  const isRead = new Promise((resolve, reject) => {
    reader.onload = resolve
    reader.onerror = reject
  })
  reader.readAsDataURL(font)
  await isRead
  return reader.result as string
}
