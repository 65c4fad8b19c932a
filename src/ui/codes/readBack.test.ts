import { readFileSync } from 'node:fs'
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader'
import { toBarShape, toQrShape, type CodeShape } from './codeShapes'

const engine = readFileSync(require.resolve('zxing-wasm/reader/zxing_reader.wasm'))
prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(engine).buffer } })

const UNIT = 4
const MARGIN = 20

/**
 * The code on white paper, as a scanner sees it. Bar codes are one unit high, and are stretched to their
 * height.
 */
function photograph({ path, width, height }: NonNullable<CodeShape>) {
  const unitHeight = height === 1 ? 80 : UNIT
  const paper = { width: width * UNIT + 2 * MARGIN, height: height * unitHeight + 2 * MARGIN }
  const data = new Uint8ClampedArray(paper.width * paper.height * 4).fill(255)
  for (const [, x, y, length] of path.matchAll(/M(\d+) (\d+)h(\d+)/g)) {
    for (let line = 0; line < unitHeight; line++) {
      const start =
        (MARGIN + Number(y) * unitHeight + line) * paper.width + MARGIN + Number(x) * UNIT
      for (let dot = start; dot < start + Number(length) * UNIT; dot++) {
        data.fill(0, dot * 4, dot * 4 + 3)
      }
    }
  }
  return { ...paper, data } as ImageData
}

test.each([
  { format: 'QRCode', text: '1b9d6bcd-bbfd-4b2d-9b5d-ab8dfbbd4bed', toShape: toQrShape },
  { format: 'Code128', text: 'R720022', toShape: toBarShape },
])('a scanner reads "$text" from the $format', async ({ toShape, ...code }) => {
  const shape = await toShape(code.text)
  expect(await readBarcodes(photograph(shape!))).toMatchObject([code])
})
