import { calcDistance } from '@/core/values/distances'

/** Measured from the centre of the content in its original position. */
export type Point = { x: number; y: number }
type Size = { width: number; height: number }

/** The zoom, and how far the centre has moved. */
export type Place = Point & { zoom: number }

export type ZoomRules = {
  minZoom: number
  maxZoom?: number
  /** Lets the content be pushed out of sight and glide on. A pinch then zooms around its own centre. */
  isFree?: boolean
}

const clamp = (value: number, min: number, max: number) => Math.max(min, Math.min(value, max))

const clampZoom = (zoom: number, { minZoom, maxZoom = Infinity }: ZoomRules) =>
  clamp(zoom, minZoom, maxZoom)

/** The first point moves to the second. Free content that can't become smaller moves towards the centre. */
export function zoomAbout(
  place: Place,
  ratio: number,
  from: Point,
  to: Point,
  rules: ZoomRules,
): Place {
  const zoom = clampZoom(place.zoom * ratio, rules)
  const growth = zoom / place.zoom
  const way = rules.isFree ? Math.min(1, ratio / growth) : 1
  return {
    zoom,
    x: way * (to.x - growth * (from.x - place.x)),
    y: way * (to.y - growth * (from.y - place.y)),
  }
}

export type Fingers = readonly [Point, Point]

const getSpread = ([a, b]: Fingers) => calcDistance(a.x, a.y, b.x, b.y)
const getMiddle = ([a, b]: Fingers) => ({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 })

export function pinch(place: Place, from: Fingers, to: Fingers, rules: ZoomRules): Place {
  const ratio = getSpread(to) / getSpread(from)
  if (!rules.isFree) return zoomAbout(place, ratio, getMiddle(from), getMiddle(to), rules)
  // The distance shrinks even at the lowest zoom, which brings back content that was pushed away.
  return {
    zoom: clampZoom(place.zoom * ratio, rules),
    x: place.x * ratio,
    y: place.y * ratio,
  }
}

export function drag(place: Place, from: Point, to: Point): Place {
  return { ...place, x: place.x + to.x - from.x, y: place.y + to.y - from.y }
}

/** Keeps the content's edges outside of the frame, and centres content that is smaller than the frame. */
export function keepInFrame(place: Place, size: Size, frame: Size): Place {
  const roomX = Math.max(0, (size.width * place.zoom - frame.width) / 2)
  const roomY = Math.max(0, (size.height * place.zoom - frame.height) / 2)
  return { ...place, x: clamp(place.x, -roomX, roomX), y: clamp(place.y, -roomY, roomY) }
}
