import { RobotoCondensed_400Regular } from '@expo-google-fonts/roboto-condensed/400Regular'
import { RobotoCondensed_700Bold } from '@expo-google-fonts/roboto-condensed/700Bold'
import { Asset } from 'expo-asset'
import { File } from 'expo-file-system'

/** The names of the Latin typefaces. Phones have the files built in: `app.config.ts` lists them. */
export type LatinFace =
  | 'RobotoCondensed-Light'
  | 'RobotoCondensed-Regular'
  | 'RobotoCondensed-Bold'
  | 'Lato-Regular'
  | 'Lato-Bold'
  | 'Lato-Italic'
  | 'Lato-BoldItalic'

/** Has a face there before a text needs it, which would jump as it comes. */
export const loadFace: (face: LatinFace) => void = () => {}

const pageFaces = {
  'RobotoCondensed-Regular': RobotoCondensed_400Regular,
  'RobotoCondensed-Bold': RobotoCondensed_700Bold,
}

/** A font file as a "data:" address, for an HTML text, which can reach no file of the app. */
export async function readFontFile(face: keyof typeof pageFaces): Promise<string> {
  const { localUri } = await Asset.fromModule(pageFaces[face]).downloadAsync()
  return `data:font/ttf;base64,${await new File(localUri!).base64()}`
}
