/** The malls with a live status, each with the id of its group in the washroom service. */
export const washroomGroups = [
  // Switched off; the entry with status 1 counts.
  { mall_id: 5, group_id: 3, status: 0 },
  { mall_id: 5, group_id: 5, status: 1 },
  { mall_id: 2, group_id: 2, status: 1 },
]

/** A facility in the format of the service; `step` increases every four minutes. */
type Facility = (step: number) => Record<string, string | number | boolean>

const STEP_MS = 4 * 60_000

/** Queues grow from step to step and then start again, so each one changes within ten minutes. */
const queueTimes = ['none', 'mild', 'short', 'moderate', 'long']

const washroom =
  (type: 'female' | 'male', floor: string, shop: string, firstStep: number): Facility =>
  step => ({
    toilet_type: type,
    floor,
    shop_number: shop,
    queuetime: queueTimes[(step + firstStep) % queueTimes.length]!,
  })

type RoomType = 'accessible' | 'babycare' | 'diaper' | 'family'

const room =
  (type: RoomType, floor: string, shop: string, cubicles: number): Facility =>
  step => {
    const isTaken = (cubicle: number) => (step + cubicle) % 3 > 0
    const numbers = Array.from({ length: cubicles }, (_, index) => index + 1)
    const taken = numbers.map(cubicle => [`cubicle_${cubicle}`, isTaken(cubicle)] as const)
    return { toilet_type: type, floor, shop_number: shop, ...Object.fromEntries(taken) }
  }

const counter =
  (name: string, shop: string, countPeople: (step: number) => number | string): Facility =>
  step => ({
    toilet_type: 'concierge',
    floor: '1',
    shop_number: shop,
    DeviceName: name,
    PeopleCount: countPeople(step),
  })

const solanePlace = [
  washroom('female', '1', '104', 2),
  washroom('male', '1', '104', 1),
  room('accessible', '2', '209', 1),
  washroom('female', '2', '217', 3),
  washroom('male', '2', '217', 0),
  room('babycare', '1', '110', 2),
  room('diaper', '3', '311', 1),
  room('family', '3', '316', 2),
  washroom('female', '3', '316', 4),
  washroom('male', '3', '316', 2),
  counter('Gift Redemption', '111', step => (step * 3) % 8),
  // This counter returns its number as a text.
  counter('Parking', '112', step => String((step * 5) % 17)),
  counter('General Enquiry', '113', () => -1),
]

const zarvo = [
  washroom('female', '1', '106', 1),
  washroom('male', '1', '106', 0),
  room('accessible', '1', '114', 1),
  room('babycare', '2', '213', 2),
  counter('General Enquiry', '112', step => (step * 2) % 5),
]

const facilities: Record<string, Facility[]> = { 2: zarvo, 5: solanePlace }

const suspensions = [{ Type: 'family', Name: '316', Status: 1 }]

/** The current state of a group's facilities; undefined for an unknown group. */
export function findFacilities(groupId: string) {
  const group = Object.hasOwn(facilities, groupId) ? facilities[groupId] : undefined
  const step = Math.floor(Date.now() / STEP_MS)
  const data = group?.map(facility => facility(step))
  return data && { Result: { data }, Status: groupId === '5' ? suspensions : [] }
}
