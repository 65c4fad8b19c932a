import { writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { create } from 'qrcode'

const [WIDTH, HEIGHT, CELL] = [640, 480, 10] as const
const [WHITE, BLACK, COLOURLESS] = [235, 16, 128] as const

/** What the camera of a phone sees that is held before a code, as a file for Chromium. */
function filmCode(text: string): string {
  const { modules } = create(text)
  const light = Buffer.alloc(WIDTH * HEIGHT, WHITE)
  const left = (WIDTH - modules.size * CELL) / 2
  const top = (HEIGHT - modules.size * CELL) / 2
  for (let y = 0; y < modules.size * CELL; y++) {
    for (let x = 0; x < modules.size * CELL; x++) {
      const cell = Math.floor(y / CELL) * modules.size + Math.floor(x / CELL)
      if (modules.data[cell]) light[(top + y) * WIDTH + left + x] = BLACK
    }
  }
  const colour = Buffer.alloc((WIDTH * HEIGHT) / 2, COLOURLESS)
  const head = `YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 Ip A1:1 C420jpeg\nFRAME\n`
  const path = join(tmpdir(), `code-${Buffer.from(text).toString('hex')}.y4m`)
  writeFileSync(path, Buffer.concat([Buffer.from(head), light, colour]))
  return path
}

/** For `test.use`: a phone that is held before a code whenever its camera is on. */
export const phoneBeforeCode = (text: string) => ({
  permissions: ['camera'],
  launchOptions: {
    executablePath: process.env.CHROME_PATH as string | undefined,
    args: [
      '--use-fake-device-for-media-stream',
      `--use-file-for-fake-video-capture=${filmCode(text)}`,
    ],
  },
})
