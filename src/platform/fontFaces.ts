import { RobotoCondensed_400Regular } from '@expo-google-fonts/roboto-condensed/400Regular'
import { RobotoCondensed_700Bold } from '@expo-google-fonts/roboto-condensed/700Bold'
import { Asset } from 'expo-asset'
import { File } from 'expo-file-system'

/** The names of the Latin fonts. On phones they are part of the app: `app.config.ts` lists the files. */
export type LatinFace =
  | 'RobotoCondensed-Light'
  | 'RobotoCondensed-Regular'
  | 'RobotoCondensed-Bold'
  | 'Lato-Regular'
  | 'Lato-Bold'
  | 'Lato-Italic'
  | 'Lato-BoldItalic'

/** Loads a font before a text needs it, as the text would otherwise move when the font arrives. */
export const loadFace: (face: LatinFace) => void = () => {}

const pageFaces = {
  'RobotoCondensed-Regular': RobotoCondensed_400Regular,
  'RobotoCondensed-Bold': RobotoCondensed_700Bold,
}

/** A font file as a "data:" address, for HTML texts, which can't read the app's files. */
export async function readFontFile(face: keyof typeof pageFaces): Promise<string> {
  const { localUri } = await Asset.fromModule(pageFaces[face]).downloadAsync()
  return `data:font/ttf;base64,${await new File(localUri!).base64()}`
}
