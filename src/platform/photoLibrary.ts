import { Platform } from 'react-native'
import { askForAccess, type Access } from './permission'

const load = () => import('expo-media-library')

export const photoLibrary = {
  async askForAccess(): Promise<Access> {
    const { getPermissionsAsync, requestPermissionsAsync } = await load()
    return askForAccess(getPermissionsAsync, requestPermissionsAsync)
  },
  /** A range of photos, the newest first, as addresses that can be displayed. */
  async list(limit: number, offset = 0): Promise<string[]> {
    const { AssetField, MediaType, Query } = await load()
    // Android knows no creation time of pictures without a camera's data, such as payment slips: they would be last.
    const time = Platform.OS === 'android' ? 'MODIFICATION_TIME' : 'CREATION_TIME'
    const photos = await new Query()
      .eq(AssetField.MEDIA_TYPE, MediaType.IMAGE)
      .orderBy({ key: AssetField[time], ascending: false })
      .offset(offset)
      .limit(limit)
      .exe()
    return photos.map(({ id }) => id)
  },
  /** The address of the file itself, which the phone may have to download first. */
  async getFile(photo: string): Promise<string> {
    const { Asset } = await load()
    return new Asset(photo).getUri()
  },
}
