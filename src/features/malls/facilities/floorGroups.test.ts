import { i18n } from '@/core/language/i18n'
import { type FacilityTab, facilityTabs } from './facilityKinds'
import { toFloorGroups } from './floorGroups'
import type { FacilityEntry, SuspensionEntry } from './smartToiletService'

const { TOILET_BUTTON, NURSERY_ROOM_BUTTON, INFORMATION_CENTER_BUTTON } = facilityTabs

const facility = (toilet_type: string, more: Partial<FacilityEntry> = {}): FacilityEntry => ({
  toilet_type,
  floor: 'G',
  shop_number: 'G12',
  ...more,
})
const list = (
  facilities: FacilityEntry[],
  tab: FacilityTab = TOILET_BUTTON,
  suspensions: SuspensionEntry[] = [],
) =>
  toFloorGroups(facilities, suspensions, tab).map(({ floorName, rows }) => [
    floorName,
    ...rows.map(({ kind }) => i18n.t(kind.name)),
  ])

beforeEach(() => {
  i18n.locale = 'en'
})

test('floors come from the lowest up, each once', () => {
  const floors = ['10', 'B1', 'Roof', '3', 'LG', 'MTR', '10', 'G', 'Deck', '3']
  const groups = list(floors.map(floor => facility('male', { floor })))
  const male = 'Male Washroom'
  expect(groups).toEqual([
    ['LG', male],
    ['G', male],
    ['MTR', male],
    ['B1', male],
    ['L3', male, male],
    ['L10', male, male],
    ['Deck', male],
    ['Roof', male],
  ])
})

test('each tab has its own facilities, always in the same order', () => {
  const types = ['family', 'diaper', 'male', 'babycare', 'lift', 'accessible', 'female']
  const facilities = types.map(type => facility(type))
  expect(list(facilities)).toEqual([
    ['G', 'Female Washroom', 'Disabled Washroom', 'Male Washroom', 'Family Washroom'],
  ])
  expect(list(facilities, NURSERY_ROOM_BUTTON)).toEqual([['G', 'Baby Care', 'Nursery Room']])
  const counters = [
    facility('concierge', { DeviceName: 'Desk 2: General Enquiry and Free Parking' }),
    facility('concierge', { DeviceName: 'gift redemption' }),
    facility('concierge'),
    facility('male', { DeviceName: 'Parking' }),
  ]
  expect(list(counters, INFORMATION_CENTER_BUTTON)).toEqual([
    ['G', 'Free Parking Redemption', 'General Enquiry'],
  ])
})

const getRow = (entry: FacilityEntry, tab: FacilityTab, suspensions: SuspensionEntry[] = []) =>
  toFloorGroups([entry], suspensions, tab)[0]?.rows[0]

test.each<{ entry: FacilityEntry; text: string; isFree?: boolean }>([
  { entry: facility('female', { queuetime: 'mild' }), text: 'Please wait for ~5 mins' },
  { entry: facility('male', { queuetime: 'short' }), text: 'Please wait for ~10 mins' },
  {
    entry: facility('female', { queuetime: 'moderate' }),
    text: 'Waiting time is more than 15 minutes. Please wait patiently',
  },
  {
    entry: facility('male', { queuetime: 'long' }),
    text: 'Waiting time is more than 20 minutes. Please wait patiently',
  },
  { entry: facility('female', { queuetime: 'none' }), text: 'Available', isFree: true },
  { entry: facility('accessible', { cubicle_1: false }), text: 'Available', isFree: true },
  {
    entry: facility('family', { cubicle_1: true, cubicle_7: false }),
    text: 'Available',
    isFree: true,
  },
  { entry: facility('family', { cubicle_1: true }), text: 'In Use' },
  { entry: facility('accessible'), text: 'In Use' },
])('$entry is "$text"', ({ entry, text, isFree = false }) => {
  expect(getRow(entry, TOILET_BUTTON)?.status).toEqual({ text, isFree })
})

const over30 = 'Waiting time is more than 30 minutes. Please wait patiently.'

test.each([
  { counter: 'Gift Redemption', people: 5, text: 'Please wait for ~25 mins' },
  { counter: 'Gift Redemption', people: 6, text: over30 },
  { counter: 'Parking', people: 14, text: 'Please wait for ~28 mins' },
  { counter: 'Parking', people: 15, text: over30 },
  { counter: 'General Enquiry', people: 1, text: 'Please wait for ~2 mins' },
  { counter: 'General Enquiry', people: 0, text: 'Ready to serve you' },
  { counter: 'General Enquiry', people: -1, text: 'Suspended' },
  { counter: 'General Enquiry', people: -2, text: undefined },
  { counter: 'General Enquiry', people: undefined, text: undefined },
])('$people people before $counter: $text', ({ counter, people, text }) => {
  const entry = facility('concierge', { DeviceName: counter, PeopleCount: people })
  expect(getRow(entry, INFORMATION_CENTER_BUTTON)?.status?.text).toBe(text)
})

const suspension = (Type: string, Status = 1, Name = 'G12') => ({ Type, Name, Status })

test.each([
  { type: 'accessible', suspensions: [suspension('disable')], isSuspended: true },
  { type: 'female', suspensions: [suspension('disable')], isSuspended: false },
  { type: 'family', suspensions: [suspension('family', 1, 'G13')], isSuspended: false },
  { type: 'female', suspensions: [suspension('female')], isSuspended: true },
  { type: 'male', suspensions: [suspension('male', 0), suspension('male')], isSuspended: false },
])('$type is suspended by $suspensions: $isSuspended', ({ type, suspensions, isSuspended }) => {
  const row = getRow(facility(type), TOILET_BUTTON, suspensions)
  expect(row?.status?.text === 'Suspended').toBe(isSuspended)
})

test('a closed baby room is suspended under its short name', () => {
  const entry = facility('babycare', { cubicle_1: false })
  const row = getRow(entry, NURSERY_ROOM_BUTTON, [suspension('baby')])
  expect(row).toMatchObject({ status: { text: 'Suspended' }, floorPlanName: 'G_babycare_G12' })
})
