import { i18n } from '@/core/language/i18n'
import type { MasterData, MemberProfile } from '@/core/member/memberReplies'
import { buildRegionTree, findRegion, getHomeRegion, getSentRegion } from './regionTree'

const place = (masterDataId: number, parentId: number, nameLang1: string, nameLang2 = '') => ({
  masterDataId,
  parentId,
  nameLang1,
  nameLang2,
  nameLang3: '',
})

const masterData: MasterData = {
  9: [
    place(290000001, 0, 'All Regions'),
    place(290000002, 0, 'Hong Kong', '香港'),
    place(4, 0, 'Macau'),
    place(5, 0, 'Overseas'),
    place(290000006, 0, 'Undefined'),
  ],
  8: [
    place(20, 290000002, 'Undefined'),
    place(21, 290000002, 'Kowloon', '九龍'),
    place(41, 4, 'Macau'),
  ],
  7: [place(211, 21, 'Kowloon City'), place(212, 21, 'Kwun Tong'), place(411, 41, 'N/A')],
  19: [
    place(2111, 211, 'N/A'),
    place(2112, 211, 'Kai Tak'),
    place(2121, 212, 'N/A'),
    place(4111, 411, 'N/A'),
  ],
}

test('places are offered without fillers, under the place above them', () => {
  i18n.locale = 'tc'
  const countries = buildRegionTree(masterData)
  i18n.locale = 'en'
  expect(countries.map(({ nameLang1 }) => nameLang1)).toEqual(['Hong Kong', 'Macau', 'Overseas'])
  expect(countries[0]).toMatchObject({
    name: '香港',
    children: [{ name: '九龍', children: [{ children: [{ masterDataId: 2112 }] }, {}] }],
  })
})

test.each([
  {
    home: 'a part of a district',
    ids: [290000002, 21, 211, 2112],
    sent: [290000002, 21, 211, 2112],
  },
  { home: 'a district left open', ids: [290000002, 21, null, null], sent: [290000002, 21, '', ''] },
  { home: 'a part left open', ids: [290000002, 21, 211, null], sent: [290000002, 21, 211, ''] },
  { home: 'a district without parts', ids: [290000002, 21, 212], sent: [290000002, 21, 212, 2121] },
  { home: 'a city without districts', ids: [4, 41], sent: [4, 41, 411, 4111] },
  { home: 'a country without cities', ids: [5], sent: [5, undefined, '', ''] },
  { home: 'a country that was never told', ids: [0], sent: [290000002, undefined, '', ''] },
  { home: 'a city of another country', ids: [4, 21, 211], sent: [4, undefined, '', ''] },
])('$home is sent as $sent', ({ ids, sent }) => {
  const [country, city, district, subDistrict] = ids
  const profile = { country, city, district, subDistrict } as MemberProfile
  const region = findRegion(buildRegionTree(masterData), getHomeRegion(profile))
  expect(Object.values(getSentRegion(region, masterData))).toEqual(sent)
})
