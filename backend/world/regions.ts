import { numberedNames, sameText, type LangText } from './texts'

/** Regions that members of the sample world use. The app shows the country 290000002 if none is set. */
export const regions = {
  hongKong: 290000002,
  mainlandChina: 290000003,
  kowloon: 280000002,
  shenzhen: 280000012,
  yauTsimMong: 270000011,
  tsimShaTsui: 190000111,
  nanshan: 270000121,
}

type Entry = [id: number, parentId: number, en: string, tc: string, sc: string]

const countries: Entry[] = [
  [290000001, 0, 'All Regions', '所有地區', '所有地区'],
  [290000002, 0, 'Hong Kong', '香港', '香港'],
  [290000003, 0, 'Mainland China', '中國內地', '中国内地'],
  [290000004, 0, 'Macau', '澳門', '澳门'],
  [290000005, 0, 'Overseas', '海外', '海外'],
  [290000006, 0, 'Undefined', '未定義', '未定义'],
]

// Overseas has no cities, and Macau has one city without real districts.
const cities: Entry[] = [
  [280000001, 290000002, 'Hong Kong Island', '香港島', '香港岛'],
  [280000002, 290000002, 'Kowloon', '九龍', '九龙'],
  [280000003, 290000002, 'New Territories', '新界', '新界'],
  [280000004, 290000002, 'Undefined', '未定義', '未定义'],
  [280000011, 290000003, 'Guangzhou', '廣州', '广州'],
  [280000012, 290000003, 'Shenzhen', '深圳', '深圳'],
  [280000013, 290000003, 'Zhuhai', '珠海', '珠海'],
  [280000021, 290000004, 'Macau', '澳門', '澳门'],
]

const districts: Entry[] = [
  [270000001, 280000001, 'Central and Western', '中西區', '中西区'],
  [270000002, 280000001, 'Wan Chai', '灣仔區', '湾仔区'],
  [270000003, 280000001, 'Eastern', '東區', '东区'],
  [270000004, 280000001, 'Southern', '南區', '南区'],
  [270000011, 280000002, 'Yau Tsim Mong', '油尖旺區', '油尖旺区'],
  [270000012, 280000002, 'Sham Shui Po', '深水埗區', '深水埗区'],
  [270000013, 280000002, 'Kowloon City', '九龍城區', '九龙城区'],
  [270000014, 280000002, 'Wong Tai Sin', '黃大仙區', '黄大仙区'],
  [270000015, 280000002, 'Kwun Tong', '觀塘區', '观塘区'],
  [270000021, 280000003, 'Sha Tin', '沙田區', '沙田区'],
  [270000022, 280000003, 'Tsuen Wan', '荃灣區', '荃湾区'],
  [270000023, 280000003, 'Sai Kung', '西貢區', '西贡区'],
  [270000024, 280000003, 'Tuen Mun', '屯門區', '屯门区'],
  [270000025, 280000003, 'Islands', '離島區', '离岛区'],
  [270000111, 280000011, 'Tianhe', '天河區', '天河区'],
  [270000112, 280000011, 'Yuexiu', '越秀區', '越秀区'],
  [270000121, 280000012, 'Nanshan', '南山區', '南山区'],
  [270000122, 280000012, 'Futian', '福田區', '福田区'],
  [270000123, 280000012, 'Luohu', '羅湖區', '罗湖区'],
  [270000131, 280000013, 'Xiangzhou', '香洲區', '香洲区'],
  [270000211, 280000021, 'N/A', '不適用', '不适用'],
]

const subDistricts: Entry[] = [
  [190000011, 270000001, 'Central', '中環', '中环'],
  [190000012, 270000001, 'Sheung Wan', '上環', '上环'],
  [190000013, 270000001, 'Kennedy Town', '堅尼地城', '坚尼地城'],
  [190000021, 270000002, 'Wan Chai', '灣仔', '湾仔'],
  [190000022, 270000002, 'Causeway Bay', '銅鑼灣', '铜锣湾'],
  [190000031, 270000003, 'Quarry Bay', '鰂魚涌', '鲗鱼涌'],
  [190000032, 270000003, 'Chai Wan', '柴灣', '柴湾'],
  [190000111, 270000011, 'Tsim Sha Tsui', '尖沙咀', '尖沙咀'],
  [190000112, 270000011, 'Mong Kok', '旺角', '旺角'],
  [190000113, 270000011, 'N/A', '不適用', '不适用'],
  [190000131, 270000013, 'Hung Hom', '紅磡', '红磡'],
  [190000132, 270000013, 'Kai Tak', '啟德', '启德'],
  [190000151, 270000015, 'Kwun Tong', '觀塘', '观塘'],
  [190000152, 270000015, 'Kowloon Bay', '九龍灣', '九龙湾'],
  [190000231, 270000023, 'Tseung Kwan O', '將軍澳', '将军澳'],
  [190000232, 270000023, 'Sai Kung Town', '西貢市', '西贡市'],
]

/** The member service's master data, in lists that are named by number. */
export const masterData = {
  9: countries.map(toEntry),
  8: cities.map(toEntry),
  7: districts.map(toEntry),
  19: subDistricts.map(toEntry),
}

function toEntry([masterDataId, parentId, en, tc, sc]: Entry) {
  return { masterDataId, parentId, ...numberedNames({ en, tc, sc }) }
}

/** Whether a list contains this entry below that parent; the parent of countries is 0. */
export function isRegion(list: keyof typeof masterData, id: number, parentId: number | null) {
  return masterData[list].some(entry => entry.masterDataId === id && entry.parentId === parentId)
}

/**
 * The phone prefixes on the login screen, which shows the part from the "+". `digits` is the length of the
 * numbers, if it is always the same.
 */
export const phonePrefixes: { value: string; name: LangText; digits?: number }[] = [
  { value: '852', name: { en: 'Hong Kong +852', tc: '香港 +852', sc: '香港 +852' }, digits: 8 },
  {
    value: '86',
    name: { en: 'Mainland China +86', tc: '中國內地 +86', sc: '中国内地 +86' },
    digits: 11,
  },
  { value: '853', name: { en: 'Macau +853', tc: '澳門 +853', sc: '澳门 +853' }, digits: 8 },
  { value: '886', name: { en: 'Taiwan +886', tc: '台灣 +886', sc: '台湾 +886' }, digits: 9 },
  { value: '65', name: { en: 'Singapore +65', tc: '新加坡 +65', sc: '新加坡 +65' } },
  { value: '44', name: { en: 'United Kingdom +44', tc: '英國 +44', sc: '英国 +44' } },
  { value: '1', name: sameText('+1') },
]
