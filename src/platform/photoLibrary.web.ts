import type { photoLibrary as phoneLibrary } from './photoLibrary'

/** Browsers don't list photos, so the library contains only what the user chooses in the file dialog. */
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
