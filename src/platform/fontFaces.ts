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

/** A font file as a "data:" address, for an HTML text, which can reach no file of the app. */
export async function readFontFile(file: number): Promise<string> {
  const { localUri } = await Asset.fromModule(file).downloadAsync()
  return `data:font/ttf;base64,${await new File(localUri!).base64()}`
}
