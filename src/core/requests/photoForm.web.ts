import type { createPhotoForm as createPhotoFormOnPhone } from './photoForm'

export const createPhotoForm: typeof createPhotoFormOnPhone = async fileUri => {
  const picture = await (await fetch(fileUri)).blob()
  const form = new FormData()
  form.append('files[]', new Blob([picture], { type: 'image/jpeg' }), 'my_photo.jpeg')
  return form
}
