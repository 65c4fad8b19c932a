import { saveFile } from './saveFile.web'
import type { ScreenPicture } from './screenPicture'

const load = () => import('html2canvas-pro')

export const screenPicture: ScreenPicture = {
  prepare: load,
  async take(view) {
    const { default: draw } = await load()
    const canvas = await draw(view.current as unknown as HTMLElement, { useCORS: true })
    return canvas.toDataURL('image/jpeg', 1)
  },
  /** Many desktop browsers have no share sheet, so the picture is saved instead. */
  async share(picture) {
    const content = await (await fetch(picture)).blob()
    const file = new File([content], 'picture.jpg', { type: 'image/jpeg' })
    if (navigator.canShare?.({ files: [file] })) await navigator.share({ files: [file] })
    else saveFile(file)
  },
}
