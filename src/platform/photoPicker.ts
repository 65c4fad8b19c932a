import { Platform } from 'react-native'

/** The system's own choice of a photo, which needs no permission; in a browser its file dialog. */
export const photoPicker = {
  /** Older Android phones have none of their own. */
  isOffered: !(Platform.OS === 'android' && Platform.Version < 33),
  /** The address of the photo; null where none was chosen. */
  async pick(): Promise<string | null> {
    const { launchImageLibraryAsync } = await import('expo-image-picker')
    const { assets } = await launchImageLibraryAsync({ mediaTypes: ['images'] })
    return assets?.[0]?.uri ?? null
  },
}
