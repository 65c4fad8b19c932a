import type { photoLibrary as phoneLibrary } from './photoLibrary'

/** Browsers show no photos unasked: the library is what somebody takes from the file dialog. */
export const photoLibrary: typeof phoneLibrary = {
  askForAccess: () => Promise.resolve('granted'),
  async list(_limit, offset = 0) {
    if (offset > 0) return []
    const { launchImageLibraryAsync } = await import('expo-image-picker')
    const { assets } = await launchImageLibraryAsync({ allowsMultipleSelection: true })
    return assets?.map(({ uri }) => uri) ?? []
  },
  getFile: photo => Promise.resolve(photo),
}
