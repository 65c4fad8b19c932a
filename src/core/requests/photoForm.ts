import { File } from 'expo-file-system'

/** The form in which the member service takes a picture. */
export function createPhotoForm(fileUri: string): Promise<FormData> {
  // The app's `fetch` accepts any part that has `bytes`. A real file would be sent under its own name.
  const photo = {
    name: 'my_photo.jpeg',
    type: 'image/jpeg',
    bytes: () => new File(fileUri).bytes(),
  }
  const form = new FormData()
  form.append('files[]', photo as unknown as Blob)
  return Promise.resolve(form)
}
