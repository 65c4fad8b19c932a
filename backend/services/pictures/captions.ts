import sharp from 'sharp'
import { html } from '../pages/html'

const LATO = require.resolve('@expo-google-fonts/lato/400Regular/Lato_400Regular.ttf')

/** Writes on the dark part of the picture: at the bottom of a banner, at the top of a tall advertisement. */
export async function writeCaption(picture: Buffer, caption: string): Promise<Buffer> {
  const { width, height } = await sharp(picture).metadata()
  const isTall = height > width
  const margin = Math.round(width / 15)
  const size = Math.round(width / (isTall ? 12 : 14))
  const words = await sharp({
    text: {
      // Chinese text could otherwise be broken anywhere.
      text: html`<span foreground="white">${caption.replace('，', '，\n')}</span>`.markup,
      font: `Lato ${size}`,
      fontfile: LATO,
      // Wide enough for six Chinese characters on a line.
      width: Math.round(width * (isTall ? 0.62 : 0.435)),
      dpi: 72,
      rgba: true,
    },
  })
    .png()
    .toBuffer({ resolveWithObject: true })
  // The app darkens the lower edge of a mall's banner behind the dots.
  const top = isTall ? margin : height - 2 * margin - words.info.height
  const veil = html`<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
    <radialGradient id="veil" cx="0" cy="${isTall ? 0 : 1}" r="0.6">
      <stop offset="0.3" stop-opacity="0.5" />
      <stop offset="1" stop-opacity="0" />
    </radialGradient>
    <rect width="100%" height="100%" fill="url(#veil)" />
  </svg>`
  return sharp(picture)
    .composite([{ input: Buffer.from(veil.markup) }, { input: words.data, left: margin, top }])
    .toBuffer()
}
