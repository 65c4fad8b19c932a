import { render, screen } from '@testing-library/react-native'
import { Path } from '@/ui/display/svg'
import { CodePicture } from './CodePicture'
import { toBarShape, toQrShape, type CodeShape } from './codeShapes'

/** The units of a row as text, "1" for the dark ones. */
function readRow({ path, width }: NonNullable<CodeShape>, row: number) {
  const units = Array.from({ length: width }, () => '0')
  for (const [, x, y, length] of path.matchAll(/M(\d+) (\d+)h(\d+)/g)) {
    if (Number(y) === row) units.fill('1', Number(x), Number(x) + Number(length))
  }
  return units.join('')
}

test('a bar code holds its start, its letters, their check and its end, with space around', async () => {
  const shape = await toBarShape('A')
  const space = '0'.repeat(10)
  const bars = '11010010000' + '10100011000' + '10001011000' + '1100011101011'
  expect(readRow(shape!, 0)).toBe(space + bars + space)
})

test('a QR code has its marks in three corners', async () => {
  const shape = await toQrShape('80426173')
  expect(shape).toMatchObject({ width: 21, height: 21 })
  expect(readRow(shape!, 0)).toMatch(/^11111110.{5}01111111$/)
  expect(readRow(shape!, 20)).toMatch(/^11111110/)
})

test.each([toBarShape, toQrShape])('text that no code can hold draws none', async toShape => {
  expect(await toShape('會員'.repeat(2000))).toBeNull()
})

test('a code never stands for a newer value that is still being drawn', async () => {
  const draw = (value: string) => (
    <CodePicture
      value={value}
      label="QR code"
      style={null}
      toShape={text =>
        text === 'old'
          ? Promise.resolve({ path: 'M0 0', width: 1, height: 1 })
          : new Promise(() => undefined)
      }
    />
  )
  const { rerender } = render(draw('old'))
  expect(await screen.findByRole('img', { name: 'QR code' })).toBeOnTheScreen()
  rerender(draw('old'))
  expect(screen.UNSAFE_queryAllByType(Path)).toHaveLength(1)
  rerender(draw('new'))
  expect(screen.UNSAFE_queryAllByType(Path)).toHaveLength(0)
})
