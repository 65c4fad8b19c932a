import type { Point } from '../../world/city'

/** A position in pixels within a tile: [0, 0] is its upper left corner. */
export type Pixel = readonly [x: number, y: number]

export const TILE_SIZE = 256

export type Tile = { zoom: number; column: number; row: number }

/** The position of a place within a tile, in the usual projection of web maps. */
export function project({ zoom, column, row }: Tile, [latitude, longitude]: Point): Pixel {
  const world = TILE_SIZE * 2 ** zoom
  const angle = (latitude * Math.PI) / 180
  const x = (longitude + 180) / 360
  const y = (1 - Math.asinh(Math.tan(angle)) / Math.PI) / 2
  return [x * world - column * TILE_SIZE, y * world - row * TILE_SIZE]
}

export function unproject({ zoom, column, row }: Tile, [x, y]: Pixel): Point {
  const world = TILE_SIZE * 2 ** zoom
  const north = Math.PI * (1 - (2 * (y + row * TILE_SIZE)) / world)
  const latitude = (Math.atan(Math.sinh(north)) * 180) / Math.PI
  return [latitude, ((x + column * TILE_SIZE) / world) * 360 - 180]
}

const write = ([x, y]: Pixel) => `${x.toFixed(1)} ${y.toFixed(1)}`

export const toLine = (pixels: readonly Pixel[]) => `M${pixels.map(write).join('L')}`
export const toArea = (pixels: readonly Pixel[]) => `${toLine(pixels)}Z`

/** A smooth line through all points; a closed one surrounds an area. */
export function toCurve(pixels: readonly Pixel[], isClosed = false): string {
  const count = pixels.length
  const at = (index: number) =>
    pixels[isClosed ? (index + count) % count : Math.min(Math.max(index, 0), count - 1)]!
  // At each point, the curve has the direction from the previous point to the next.
  const lean = (from: Pixel, before: Pixel, after: Pixel, way: 1 | -1): Pixel => [
    from[0] + (way * (after[0] - before[0])) / 6,
    from[1] + (way * (after[1] - before[1])) / 6,
  ]
  const pieces = pixels.slice(0, isClosed ? count : count - 1).map((point, index) => {
    const next = at(index + 1)
    const start = lean(point, at(index - 1), next, 1)
    const end = lean(next, point, at(index + 2), -1)
    return `C${[start, end, next].map(write).join(' ')}`
  })
  return `M${write(at(0))}${pieces.join('')}${isClosed ? 'Z' : ''}`
}
