import { saveFile } from './saveFile.web'
import type { ScreenPicture } from './screenPicture'

export const screenPicture: ScreenPicture = {
  async take(view) {
    const { captureRef } = await import('react-native-view-shot')
    return captureRef(view, { format: 'jpg', quality: 1, result: 'data-uri' })
  },
  /** Many desktop browsers have no share sheet, so the picture is saved instead. */
  async share(picture) {
    const content = await (await fetch(picture)).blob()
    const file = new File([content], 'picture.jpg', { type: 'image/jpeg' })
    if (navigator.canShare?.({ files: [file] })) await navigator.share({ files: [file] })
    else saveFile(file)
  },
}
