import { useFonts } from 'expo-font'

/** Loads font files under their family names, and tells when texts can be drawn in them. */
export function useFontFaces(files: Record<string, number>): boolean {
  const [areLoaded, error] = useFonts(files)
  return areLoaded || error !== null
}
