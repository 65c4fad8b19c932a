import { searchCities, searchDistricts } from './placeSearch'
import type { RegionNode } from './regionTree'

const place = (name: string, children?: RegionNode[], chinese = '') =>
  ({ nameLang1: name, nameLang2: chinese, nameLang3: undefined, children }) as unknown as RegionNode

const kowloon = place('Kowloon', [
  place('Kowloon City', [place('Hung Hom'), place('Kai Tak', undefined, '啟德')]),
  place('Kwun Tong', [place('Kwun Tong'), place('Kowloon Bay')]),
  place('Wong Tai Sin', []),
])
const cities = [place('Hong Kong Island', []), kowloon]

/** The districts with their parts. */
const describePlaces = (places: RegionNode[]) =>
  places.map(({ nameLang1, children }) =>
    [nameLang1, ...(children ?? []).map(part => part.nameLang1)].join(' > '),
  )

test.each([
  { keyword: 'KAI TAK', districts: ['Kowloon City > Kai Tak'] },
  { keyword: '啟德', districts: ['Kowloon City > Kai Tak'] },
  {
    keyword: 'kowloon',
    districts: ['Kowloon City > Hung Hom > Kai Tak', 'Kwun Tong > Kowloon Bay'],
  },
  { keyword: 'sin', districts: ['Wong Tai Sin'] },
])('"$keyword" leaves Kowloon, and in it $districts', ({ keyword, districts }) => {
  expect(searchCities(cities, keyword)).toEqual([kowloon])
  expect(describePlaces(searchDistricts(kowloon.children!, keyword))).toEqual(districts)
})

test('an empty keyword leaves all, and one that names nothing leaves none', () => {
  expect(searchCities(cities, '')).toEqual(cities)
  expect(searchDistricts(kowloon.children!, '')).toEqual(kowloon.children)
  expect(searchCities(cities, ' kai tak')).toEqual([])
})
