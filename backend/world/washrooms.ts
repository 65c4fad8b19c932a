/** The malls whose washrooms report to the washroom service, each under the id of its group. */
export const washroomGroups = [
  // Switched off for works: the entry with status 1 is the one that counts.
  { mall_id: 5, group_id: 3, status: 0 },
  { mall_id: 5, group_id: 5, status: 1 },
  { mall_id: 2, group_id: 2, status: 1 },
]

type Facility = Record<string, string | number | boolean>

const cubicles = (...taken: boolean[]) =>
  Object.fromEntries(taken.map((isTaken, index) => [`cubicle_${index + 1}`, isTaken]))

const solanePlace: Facility[] = [
  { toilet_type: 'female', floor: '1', shop_number: '104', queuetime: 'short' },
  { toilet_type: 'male', floor: '1', shop_number: '104', queuetime: 'mild' },
  { toilet_type: 'accessible', floor: '2', shop_number: '209', ...cubicles(false) },
  { toilet_type: 'female', floor: '2', shop_number: '217', queuetime: 'moderate' },
  { toilet_type: 'male', floor: '2', shop_number: '217', queuetime: 'other' },
  { toilet_type: 'babycare', floor: '1', shop_number: '110', ...cubicles(true, false) },
  { toilet_type: 'diaper', floor: '3', shop_number: '311', ...cubicles(true, true) },
  { toilet_type: 'family', floor: '3', shop_number: '316', ...cubicles(false, true) },
  { toilet_type: 'female', floor: '3', shop_number: '316', queuetime: 'long' },
  { toilet_type: 'male', floor: '3', shop_number: '316', queuetime: 'short' },
  {
    toilet_type: 'concierge',
    floor: '1',
    shop_number: '111',
    DeviceName: 'Gift Redemption',
    PeopleCount: 4,
  },
  {
    toilet_type: 'concierge',
    floor: '1',
    shop_number: '112',
    DeviceName: 'Parking',
    PeopleCount: '1',
  },
  {
    toilet_type: 'concierge',
    floor: '1',
    shop_number: '113',
    DeviceName: 'General Enquiry',
    PeopleCount: -1,
  },
]

const zarvo: Facility[] = [
  { toilet_type: 'female', floor: '1', shop_number: '106', queuetime: 'mild' },
  { toilet_type: 'male', floor: '1', shop_number: '106', queuetime: 'mild' },
  { toilet_type: 'accessible', floor: '1', shop_number: '114', ...cubicles(true) },
  { toilet_type: 'babycare', floor: '2', shop_number: '213', ...cubicles(false) },
  {
    toilet_type: 'concierge',
    floor: '1',
    shop_number: '112',
    DeviceName: 'General Enquiry',
    PeopleCount: 2,
  },
]

const facilities: Record<string, Facility[]> = { 2: zarvo, 5: solanePlace }

const suspensions = [{ Type: 'family', Name: '316', Status: 1 }]

/** What the washroom service tells of a group; nothing for a group that it does not know. */
export function findFacilities(groupId: string) {
  const data = Object.hasOwn(facilities, groupId) ? facilities[groupId] : undefined
  return data && { Result: { data }, Status: groupId === '5' ? suspensions : [] }
}
