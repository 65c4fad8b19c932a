/*
 * Builds the SVG text of one map tile from the shapes of the sample world. Points go through
 * project into pixels of the tile, become path data and are stacked in painting order, so later
 * shapes cover earlier ones. Blocks, hills and parks are clipped to the land, while shore roads,
 * railways and names are drawn on top without that clip. Nothing is kept between calls:
 * neighbouring tiles fit together because streets and buildings depend on crossing numbers alone,
 * not on the tile that asks.
 */
import { coasts, hills, parks, railways, regions, shoreRoads, type Point } from '../../world/city'
import { malls } from '../../world/malls'
import {
  project,
  TILE_SIZE,
  toArea,
  toCurve,
  toLine,
  unproject,
  type Pixel,
  type Tile,
} from './projection'
import { chanceOf, crossingNear, placeOf, type Crossing } from './streetGrid'

const colors = {
  water: '#bcd8dc',
  shore: '#a5c7cc',
  land: '#f1ebdf',
  building: '#e6ddcc',
  park: '#cbddc0',
  street: '#ffffff',
  kerb: '#e0d6c4',
  road: '#f4ddb2',
  roadEdge: '#ddbe86',
  railway: '#b3a48c',
  words: '#5f564b',
  mall: '#7d6336',
}

/** The zoom levels from which on these are drawn, because a wider map would be crowded. */
const zooms = {
  places: 13,
  mainStreets: 13,
  malls: 14,
  streets: 14,
  buildings: 15,
  streetNames: 15,
  houses: 17,
}

/** In pixels: names near the edge are also drawn into the next tile. */
const MARGIN = 160

/** One tile of the sample world's map, as SVG. */
export function drawTile(tile: Tile): string {
  const at = (point: Point) => project(tile, point)
  const area = (points: readonly Point[]) => toCurve(points.map(at), true)
  const curve = (points: readonly Point[]) => toCurve(points.map(at))
  const { zoom } = tile
  // The same path serves as the clip and as the visible land, so blocks end exactly at the drawn
  // coast.
  const land = coasts.map(area).join('')
  // Grows by 1.6 pixels per zoom level: zoom 15 gives 8 pixels, while zoom 10 and below stay at
  // the minimum of 1.5.
  const roadWidth = Math.max(1.5, (zoom - 10) * 1.6)
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${TILE_SIZE}" height="${TILE_SIZE}">
<clipPath id="land"><path d="${land}"/></clipPath>
<rect width="100%" height="100%" fill="${colors.water}"/>
<path d="${land}" fill="${colors.land}" stroke="${colors.shore}" stroke-width="2"/>
<g clip-path="url(#land)" fill="none" stroke-linejoin="round">
${drawBlocks(tile)}
<path d="${hills.map(area).join('')}" fill="${colors.park}"/>
<path d="${parks.map(park => toArea(park.map(at))).join('')}" fill="${colors.park}" stroke="${colors.street}" stroke-width="${zoom > 13 ? 3 : 0}"/>
</g>
<g fill="none" stroke-linejoin="round">
${drawLine(shoreRoads.map(curve).join(''), colors.roadEdge, roadWidth + 1.5)}
${drawLine(shoreRoads.map(curve).join(''), colors.road, roadWidth)}
<path d="${railways.map(curve).join('')}" stroke="${colors.railway}" stroke-width="1.5" stroke-dasharray="6 4"/>
</g>
<g font-family="'Roboto Condensed', 'Noto Sans TC', sans-serif" font-size="12" text-anchor="middle" fill="${colors.words}" stroke="${colors.land}" stroke-width="3" paint-order="stroke" stroke-linejoin="round">
${drawNames(tile)}
</g>
</svg>`
}

/**
 * Sets no fill, so it relies on a surrounding group with fill="none"; without that, SVG would fill
 * the shape in black.
 */
const drawLine = (path: string, color: string, width: number) =>
  `<path d="${path}" stroke="${color}" stroke-width="${width}"/>`

/** The crossings whose blocks are visible in a tile, row by row. */
function listCrossings(tile: Tile): { streets: number[]; crosses: number[] } {
  // Pixel rows count downwards, so the lower left corner has the lowest street and cross numbers
  // and the upper right corner the highest.
  const first = crossingNear(unproject(tile, [0, TILE_SIZE]))
  const last = crossingNear(unproject(tile, [TILE_SIZE, 0]))
  // Adds two numbers on both sides: 3 to 5 becomes 1 to 7. The streets bend by up to 125 metres,
  // which crossingNear ignores, so a street from just outside the corners can still reach into the
  // tile.
  const range = (from: number, to: number) =>
    Array.from({ length: to - from + 5 }, (_, index) => from - 2 + index)
  return { streets: range(first[0], last[0]), crosses: range(first[1], last[1]) }
}

function drawBlocks(tile: Tile): string {
  const { zoom } = tile
  if (zoom < zooms.mainStreets) return ''
  const at = (crossing: Crossing) => project(tile, placeOf(crossing))
  const { streets, crosses } = listCrossings(tile)
  // Tests the street's own number and not its index in the list, so neighbouring tiles pick the
  // same main streets. It also works for negative numbers.
  const isShown = (number: number) => zoom >= zooms.streets || number % 4 === 0
  // A line runs through the crossings with hidden streets too, so a main street keeps its shape
  // when the smaller ones appear.
  const lines = [
    ...streets.filter(isShown).map(street => toLine(crosses.map(cross => at([street, cross])))),
    ...crosses.filter(isShown).map(cross => toLine(streets.map(street => at([street, cross])))),
  ].join('')
  // Zoom 13 gives the minimum of 1.2 pixels, zoom 14 gives 1.7 and zoom 15 about 2.9.
  const width = Math.max(1.2, 1.7 ** (zoom - 13))
  const blocks =
    zoom < zooms.buildings
      ? []
      : streets.flatMap(street => crosses.map(cross => drawBlock(tile, [street, cross])))
  // The kerbs of the whole grid come before the streets, which leaves 0.75 pixels of kerb on both
  // sides and keeps the crossings open.
  return [
    ...blocks,
    zoom >= zooms.buildings ? drawLine(lines, colors.kerb, width + 1.5) : '',
    drawLine(lines, colors.street, width),
  ].join('')
}

/** The area between four streets: one building, several at a high zoom level, or a garden. */
function drawBlock(tile: Tile, [street, cross]: Crossing): string {
  // One number decides everything about the block: below 0.15 it stays empty, above 0.95 it is a
  // garden, and in between it also sets the width of a single building.
  const chance = chanceOf([street, cross])
  if (chance < 0.15) return ''
  // Takes fractions of a block, so the corners follow the bend of the streets around them.
  const part = (east: number, north: number) =>
    project(tile, placeOf([street + east, cross + north]))
  const fill = chance > 0.95 ? colors.park : colors.building
  const between = (west: number, south: number, east: number, north: number) =>
    toArea([part(west, south), part(east, south), part(east, north), part(west, north)])
  // A single building with chance 0.5 ends at 0.73 of the block's width. From zoom 17 on, three
  // columns of two houses replace it, joined into one path.
  const houses =
    tile.zoom < zooms.houses || chance > 0.95
      ? between(0.16, 0.18, 0.6 + chance * 0.26, 0.82)
      : [0.12, 0.38, 0.64]
          .map(
            west => between(west, 0.16, west + 0.2, 0.46) + between(west, 0.54, west + 0.2, 0.84),
          )
          .join('')
  return `<path d="${houses}" fill="${fill}" stroke="${fill}" stroke-width="3"/>`
}

/** The regions at low zoom levels, then the districts, and the malls with their streets at high ones. */
function drawNames(tile: Tile): string {
  // From here on the labels build up with the zoom: regions, then places, then mall names 16
  // pixels below the place's position, then street names.
  if (tile.zoom < zooms.places) {
    return regions.map(({ name, place }) => drawName(name, project(tile, place))).join('')
  }
  return malls
    .map(mall => {
      const { place, name } = mall
      const position = project(tile, [mall.latitude, mall.longitude])
      if (tile.zoom < zooms.malls) return drawName(`${place.en} ${place.tc}`, position)
      const [x, y] = position
      const look = `font-weight="bold" fill="${colors.mall}"`
      const mallName = drawName(`${name.en} ${name.tc}`, [x, y + 16], look)
      return mallName + (tile.zoom < zooms.streetNames ? '' : drawStreetName(tile, mall))
    })
    .join('')
}

function drawName(name: string, [x, y]: Pixel, look = '', turn = 0): string {
  // Accepts positions between -160 and 416 on both axes. A name across an edge is thus drawn by
  // both tiles, and each shows its own part.
  const isNear = Math.min(x, y) > -MARGIN && Math.max(x, y) < TILE_SIZE + MARGIN
  return isNear
    ? `<text transform="translate(${x} ${y}) rotate(${turn})" ${look}>${name}</text>`
    : ''
}

/** Along the street, without touching the name of the mall. */
function drawStreetName(tile: Tile, { latitude, longitude, address }: (typeof malls)[number]) {
  const [street, cross] = crossingNear([latitude, longitude])
  // Measures the cross street one block south of the mall, between two and three blocks to the
  // west.
  const at = (step: number) => project(tile, placeOf([street + step, cross - 1]))
  const [[fromX, fromY], [toX, toY]] = [at(-3), at(-2)]
  // The two points run from west to east, so the text is not turned upside down.
  const turn = (Math.atan2(toY - fromY, toX - fromX) * 180) / Math.PI
  // Drops a leading house number and everything from the first comma on: "8 Long Road, East"
  // becomes "Long Road".
  const name = /^\d* ?([^,]+)/.exec(address.en)?.[1] ?? ''
  const middle: Pixel = [(fromX + toX) / 2, (fromY + toY) / 2 + 4]
  return drawName(name, middle, '', turn)
}
