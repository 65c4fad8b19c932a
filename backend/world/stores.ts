import dayjs from 'dayjs'
import { brands, type Brand } from './shops'

type Floor = {
  id: number
  phaseId: number
  /** Short in every language, because the floor plan shows it on a small round button. */
  name: string
  /** A picture of `floors/`. */
  picture: string
}

export type Store = {
  id: number
  mallId: number
  brand: Brand
  unit: string
  floorId: number
  opened: dayjs.Dayjs
  closes: dayjs.Dayjs | null
  isNew: boolean
}

/** The malls' floors. A mall without an entry has one floor, with the plan that all smaller malls share. */
const floors: Record<number, Floor[]> = {
  2: [
    { id: 21, phaseId: 1, name: 'L1', picture: 'zarvo-l1' },
    { id: 22, phaseId: 1, name: 'L2', picture: 'zarvo-l2' },
  ],
  5: [
    { id: 51, phaseId: 1, name: 'L1', picture: 'solane-place-l1' },
    { id: 52, phaseId: 1, name: 'L2', picture: 'solane-place-l2' },
    { id: 53, phaseId: 2, name: 'L3', picture: 'solane-place-l3' },
  ],
  40: [],
}

export function floorsOf(mallId: number): Floor[] {
  const only = { id: mallId * 10, phaseId: 1, name: 'G', picture: 'mirello-g' }
  return floors[mallId] ?? [only]
}

/** The shops of each mall, as "unit brand" pairs; the first digit of a unit is its floor. */
const units: Record<number, string> = {
  2: `101 meridian-hour, 102 bellarose, 103 hollis-thread, 105 lisse, 106 ombrelle, 107 ardenne-vale,
    108 strada-nove, 110 voltane, 112 rosmarin, 113 ondine, 201 jade-kettle, 202 maison-orle,
    203 emberline, 205 little-kite, 207 hearth-and-linden, 208 peony-post, 210 octave-house,
    211 isoha-sushi, 212 brisa-alta, 214 ninth-basket, 215 petra-loom`,
  5: `101 ardenne-vale, 102 petra-loom, 103 ombrelle, 104 rosmarin, 105 bellarose, 106 strada-nove,
    107 hollis-thread, 108 ondine, 109 pixelry, 110 stride-harbour, 112 summit-lane, 113 lisse,
    117 peony-post, 201 hearth-and-linden, 202 clay-assembly, 203 tinker-and-top, 204 little-kite,
    205 voltane, 206 octave-house, 207 tallow-lane, 212 paper-lantern-books, 213 meridian-hour,
    214 clearwell-optics, 215 harvest-hall, 301 maison-orle, 302 ninth-basket,
    303 lantern-lane-roast, 304 dolsan, 305 two-rivers, 306 baan-loy, 307 lime-leaf,
    308 fiocca-gelato, 310 saffron-verandah, 311 forno-vetta, 312 kumori-noodle-bar,
    313 luz-taqueria, 314 emberline, 316 moss-and-grain, 317 isoha-sushi, 318 amber-stack,
    319 petit-coquillage, 320 sunny-kettle, K1 inkwell-lane`,
  8: `G01 hollis-thread, G02 petra-loom, G03 ondine, G05 clearwell-optics, G09 pixelry,
    G10 tallow-lane, G13 tinker-and-top, G15 jade-kettle, G16 oat-and-ember, G17 clay-assembly,
    G18 inkwell-lane, G23 lime-leaf, G25 sunny-kettle`,
  9: `G01 little-kite, G05 wellbright-pharmacy, G10 harvest-hall, G13 tinker-and-top, G15 moss-and-grain,
    G16 oat-and-ember, G17 peony-post, G23 ninth-basket, G25 fiocca-gelato`,
  12: `G03 wellbright-pharmacy, G10 harvest-hall, G18 paper-lantern-books, G23 lantern-lane-roast`,
  17: `G01 little-kite, G02 stride-harbour, G06 clearwell-optics, G13 tinker-and-top,
    G15 sunny-kettle, G18 paper-lantern-books, G23 dolsan, G25 fiocca-gelato`,
  21: `G02 strada-nove, G06 rosmarin, G09 voltane, G15 amber-stack, G16 two-rivers, G23 forno-vetta,
    G25 fiocca-gelato`,
  23: `G04 ardenne-vale, G10 hearth-and-linden, G15 petit-coquillage, G17 clay-assembly,
    G22 peony-post, G25 brisa-alta`,
  26: `G09 voltane, G10 pixelry, G15 lantern-lane-roast, G25 sunny-kettle`,
  29: `G01 ardenne-vale, G03 ombrelle, G06 ondine, G09 pixelry, G10 hearth-and-linden,
    G13 little-kite, G15 kumori-noodle-bar, G16 maison-orle, G17 clay-assembly, G18 inkwell-lane,
    G23 saffron-verandah, G25 moss-and-grain`,
  31: `G05 wellbright-pharmacy, G10 harvest-hall, G15 two-rivers, G25 tamra-kitchen`,
  34: `G01 stride-harbour, G02 summit-lane, G04 strada-nove, G09 voltane, G13 tinker-and-top,
    G15 amber-stack, G16 dolsan, G23 luz-taqueria, G24 kumori-noodle-bar, G25 baan-loy`,
  37: `G05 octave-house, G10 clay-assembly, G15 oat-and-ember, G17 tallow-lane, G23 tamra-kitchen,
    G25 forno-vetta`,
  40: `1 oat-and-ember, 2 peony-post`,
}

/** This mall has just opened, so all its shops are new. */
const NEW_MALL = 29

/** In these malls, only a few shops are new. */
const newUnits: Record<number, string[]> = {
  2: ['208', '214'],
  5: ['203', '212', '301', '312'],
  8: ['G15'],
}

/**
 * The shops of a mall. All dates are relative to today, so that the sample world does not become outdated.
 */
export function storesOf(mallId: number): Store[] {
  const pairs = (units[mallId] ?? '').split(',').map(pair => pair.trim().split(' '))
  return pairs.flatMap(([unit = '', key], index) => {
    const brand = brands.find(candidate => candidate.key === key)
    if (!brand) return []
    const isNew = mallId === NEW_MALL || newUnits[mallId]?.includes(unit) === true
    return {
      id: mallId * 1000 + index + 1,
      mallId,
      brand,
      unit,
      floorId: floorOf(mallId, unit),
      opened: dayjs().subtract(isNew ? 10 + index : 700, 'day'),
      closes: closingDay(mallId, unit),
      isNew,
    }
  })
}

/** The kiosk of Solane Place and the shops in the lane are not on any floor plan. */
function floorOf(mallId: number, unit: string): number {
  const floor = floorsOf(mallId).find(
    ({ id }) => unit.startsWith('G') || unit[0] === String(id % 10),
  )
  return floor?.id ?? 999
}

/** One shop has closed but is still in the file, another closes in two months. */
function closingDay(mallId: number, unit: string): dayjs.Dayjs | null {
  if (mallId === 5 && unit === '206') return dayjs().subtract(9, 'day')
  return mallId === 5 && unit === '109' ? dayjs().add(2, 'month') : null
}
