/** The dark parts of a code, as a path in units of its narrowest line; null if the text can't be encoded. */
export type CodeShape = { path: string; width: number; height: number } | null

/** One bar for each run of dark units in a row. */
function drawRow(isDark: (x: number) => boolean, width: number, y: number): string {
  let path = ''
  for (let x = 0; x < width; x++) {
    const start = x
    while (x < width && isDark(x)) x++
    if (x > start) path += `M${start} ${y}h${x - start}v1h${start - x}z`
  }
  return path
}

/** Fails if its library can't be loaded, for example in a browser that is offline. */
export async function toQrShape(value: string): Promise<CodeShape> {
  const { create } = await import('qrcode')
  try {
    const { size, data } = create(value, { errorCorrectionLevel: 'M' }).modules
    const rows = Array.from({ length: size }, (_, y) =>
      drawRow(x => data[y * size + x] === 1, size, y),
    )
    return { path: rows.join(''), width: size, height: size }
  } catch {
    return null
  }
}

/** Scanners need a clear space before and after the bars. */
const CLEAR_SPACE = 10

export async function toBarShape(value: string): Promise<CodeShape> {
  const { default: encode } = await import('jsbarcode')
  const code: { encodings?: { data: string }[] } = {}
  try {
    encode(code, value, { format: 'CODE128' })
  } catch {
    return null
  }
  const bars = (code.encodings ?? []).map(({ data }) => data).join('')
  const width = bars.length + 2 * CLEAR_SPACE
  return { path: drawRow(x => bars[x - CLEAR_SPACE] === '1', width, 0), width, height: 1 }
}
