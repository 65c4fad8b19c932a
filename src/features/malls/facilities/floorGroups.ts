import {
  counterKinds,
  type FacilityKind,
  facilityTabs,
  type FacilityTab,
  facilityTypes,
  roomKinds,
} from './facilityKinds'
import { type FacilityStatus, getFacilityStatus } from './facilityStatus'
import type { FacilityEntry, SuspensionEntry } from './smartToiletService'

export type FacilityRow = {
  kind: FacilityKind
  status?: FacilityStatus
  shopNumber: string
  /** The name of the picture that shows the place. */
  floorPlanName: string
}

export type FloorGroup = { floorName: string; rows: FacilityRow[] }

const floorOrder = ['LG', 'G', 'C', 'UC', 'MTR', 'UB', 'LB', 'B1']

const { FEMALE, ACCESSIBLE, MALE, FAMILY, BABY, CCC } = facilityTypes
const typeOrder: string[] = [FEMALE, ACCESSIBLE, MALE, FAMILY, BABY]

/** Values that are missing in the list come last. */
function rankIn(list: string[], value: string) {
  const place = list.indexOf(value)
  return place < 0 ? list.length : place
}

/** Compares floors as texts, as the service may send any text or number. */
const { compare: compareTexts } = new Intl.Collator()

const isNumbered = (floor: string) => /^\d+$/.test(floor)

const compareFloors = (floor: string, other: string) =>
  rankIn(floorOrder, floor) - rankIn(floorOrder, other) ||
  Number(isNumbered(other)) - Number(isNumbered(floor)) ||
  Number(floor) - Number(other) ||
  compareTexts(floor, other)

const compareFacilities = (one: FacilityEntry, other: FacilityEntry) =>
  one.floor === other.floor
    ? rankIn(typeOrder, one.toilet_type) - rankIn(typeOrder, other.toilet_type)
    : compareFloors(one.floor, other.floor)

function toRows(
  facility: FacilityEntry,
  suspensions: readonly SuspensionEntry[],
  tab: FacilityTab,
): FacilityRow[] {
  const { toilet_type: type, floor, shop_number: shopNumber } = facility
  const place = { shopNumber, floorPlanName: `${floor}_${type}_${shopNumber}` }
  if (tab === facilityTabs.INFORMATION_CENTER_BUTTON) {
    if (type !== CCC) return []
    // Several counters may share a queue.
    return counterKinds
      .filter(({ phrase }) => facility.DeviceName?.includes(phrase))
      .map(kind => ({ kind, status: getFacilityStatus(facility, suspensions, kind), ...place }))
  }
  return roomKinds
    .filter(kind => kind.tab === tab && kind.type === type)
    .map(kind => ({ kind, status: getFacilityStatus(facility, suspensions), ...place }))
}

/** The facilities of a tab by floor, from the ground up. */
export function toFloorGroups(
  facilities: readonly FacilityEntry[],
  suspensions: readonly SuspensionEntry[],
  tab: FacilityTab,
): FloorGroup[] {
  const groups: FloorGroup[] = []
  for (const facility of [...facilities].sort(compareFacilities)) {
    const rows = toRows(facility, suspensions, tab)
    if (rows.length === 0) continue
    const floorName = isNumbered(facility.floor) ? `L${facility.floor}` : facility.floor
    const last = groups.at(-1)
    if (last?.floorName === floorName) last.rows.push(...rows)
    else groups.push({ floorName, rows })
  }
  return groups
}
