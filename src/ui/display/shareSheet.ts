import { Share } from 'react-native'

type ShareContent = { title: string; message: string; url?: string }

/** Opens the system's share sheet. The result does not matter. */
export function openShareSheet({ title, message, url }: ShareContent) {
  // The title of the sheet is an option on Android and the subject of a mail on iOS.
  Share.share({ title, message, url }, { dialogTitle: title, subject: title }).catch(
    () => undefined,
  )
}
