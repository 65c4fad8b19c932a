import { Asset } from 'expo-asset'
import { File } from 'expo-file-system'
import { useFonts } from 'expo-font'

/** Loads font files under their family names, and tells when texts can be drawn in them. */
export function useFontFaces(files: Record<string, number>): boolean {
  const [areLoaded, error] = useFonts(files)
  return areLoaded || error !== null
}

/** A font file as a "data:" address, for an HTML text, which can reach no file of the app. */
export async function readFontFile(file: number): Promise<string> {
  const { localUri } = await Asset.fromModule(file).downloadAsync()
  return `data:font/ttf;base64,${await new File(localUri!).base64()}`
}
