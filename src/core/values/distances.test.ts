import { calculateDistance, getMallIdsFromCurrentLocation, getNearestMalls } from './distances'

test('distances are measured over the globe', () => {
  expect(calculateDistance(22.3, 114.2, 22.3, 114.2, 'K')).toBe(0)
  expect(calculateDistance(22, 114, 23, 114, 'K')).toBeCloseTo(111.19, 2)
  expect(calculateDistance(22, 114, 23, 114, 'N')).toBeCloseTo(60, 0)
})

const mall = (id: number, loc_latitude: number) => ({ id, loc_latitude, loc_longitude: 114 })
const malls = [mall(5, 22.5), mall(2, 22.2), mall(4, 22.5), mall(9, 22.1)]
const here = { lat: 22, long: 114 }

test.each([
  { wanted: 1, position: here, expected: [9, 2, 5] },
  { wanted: 1, position: null, expected: [] },
  { wanted: 4, position: null, expected: [4] },
])('mall $wanted at $position means $expected', ({ wanted, position, expected }) => {
  expect(getMallIdsFromCurrentLocation(wanted, malls, position)).toEqual(expected)
})

test('fewer malls than asked for are all answered', () => {
  expect(getNearestMalls(malls.slice(0, 2), here)).toEqual([{ mallId: 2 }, { mallId: 5 }])
})
