import type { Point } from '../../world/city'

/** A crossing of two streets: the number of the one from south to north, and of the one from west to east. */
export type Crossing = readonly [street: number, cross: number]

const ORIGIN: Point = [22.3, 114.17]
const METRES_PER_LATITUDE = 110_600
const METRES_PER_LONGITUDE = 103_000

/** The distance between two streets, in metres. */
const BLOCK = { width: 190, depth: 130 }

/** Bends the streets, as old streets are not straight. */
const bend = (metres: number, along: number) =>
  90 * Math.sin(along / 900 + metres / 4000) + 35 * Math.sin(along / 310)

export function placeOf([street, cross]: Crossing): Point {
  const [east, north] = [street * BLOCK.width, cross * BLOCK.depth]
  return [
    ORIGIN[0] + (north + bend(north, east)) / METRES_PER_LATITUDE,
    ORIGIN[1] + (east + bend(east, north)) / METRES_PER_LONGITUDE,
  ]
}

/** The crossing at a place, or next to it. */
export function crossingNear([latitude, longitude]: Point): Crossing {
  return [
    Math.round(((longitude - ORIGIN[1]) * METRES_PER_LONGITUDE) / BLOCK.width),
    Math.round(((latitude - ORIGIN[0]) * METRES_PER_LATITUDE) / BLOCK.depth),
  ]
}

/** A random number from 0 to 1, which is the same for a block in every tile. */
export function chanceOf([street, cross]: Crossing): number {
  const value = Math.sin(street * 127.1 + cross * 311.7) * 43758.5453
  return value - Math.floor(value)
}
