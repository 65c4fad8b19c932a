import { writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { create } from 'qrcode'
import { checkInCodeOf } from '../backend/world/enrolments'
import { malls } from '../backend/world/malls'
import { expect, openWithMall, submitLogin, test } from './journey'

const [WIDTH, HEIGHT, CELL] = [640, 480, 10] as const
const [WHITE, BLACK, COLOURLESS] = [235, 16, 128] as const

/** What the camera of a phone sees that is held before a code. */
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
  const path = join(tmpdir(), 'check-in-code.y4m')
  writeFileSync(path, Buffer.concat([Buffer.from(head), light, colour]))
  return path
}

const solanePlace = malls.find(({ key }) => key === 'solane-place')!

test.use({
  permissions: ['camera'],
  launchOptions: {
    executablePath: process.env.CHROME_PATH as string | undefined,
    args: [
      '--use-fake-device-for-media-stream',
      `--use-file-for-fake-video-capture=${filmCode(checkInCodeOf(solanePlace))}`,
    ],
  },
})

test("a member scans the mall's code, and the staff close the page", async ({ page }) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true })
  await openWithMall(page)
  await page.getByRole('tab', { name: 'Experience' }).click()
  await button('Mall Events').click()
  await page.getByRole('tab', { name: 'My Events' }).click()
  await button('LOGIN NOW').click()
  await submitLogin(page)
  await page.getByRole('button', { name: /Yoga/ }).click()
  await button('Please scan the QR code at the event venue').click()
  await expect(page.getByRole('heading', { name: 'THANK YOU' })).toBeVisible()

  await page.goBack()
  await button('COMPLETE?').click()
  await button('Cancel').click()
  await button('COMPLETE?').click()
  await button('OK').click()
  await expect(page.getByText('ATTENDED')).toHaveCount(2)
  await expect(page.getByRole('button', { name: /Yoga/ })).toBeHidden()
})
