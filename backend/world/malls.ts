/*
 * Describes the fourteen malls and finds one by its id. Other modules build on these entries
 * instead of copying them: car parks take over the name and address and derive their ids from the
 * mall's, events and cinemas are assigned by the id, and the check-in code of an event contains
 * the `key`. Names and opening hours that occur more than once are constants above the list, so
 * several entries share the same objects. The list is grouped by `district`, so a new mall belongs
 * in its group and not simply at the end.
 */
import type { LangText } from './texts'

/** The regions for the app's lists of malls: 0 to 2 have tabs, 3 stands for all other places. */
type District = 0 | 1 | 2 | 3

/**
 * A part of a mall with a telephone number of its own. The ids start at 1 in each mall, so a phase
 * can be identified only together with its mall.
 */
type Phase = { id: number; name: LangText; phone: string }

/**
 * Every field is required, so a mall that lacks something says so with an empty list, an empty
 * string or `false`, as Fenwick Row does. Code that reads an entry has to allow for these values.
 */
export type Mall = {
  /**
   * Part of other ids, so it cannot be changed alone. A car park's id is ten times this plus its
   * position from 1: mall 5 has 51 and 52, and `findMallId` gets back to 5 by dividing by ten and
   * rounding down. That leaves room for nine car parks in a mall, as a tenth would lead to the
   * next number. The ids of the events in `mallEvents.ts` and of the cinemas start from a thousand
   * times this number.
   */
  id: number
  /** Used for the names of the mall's pictures and pages. */
  key: string
  name: LangText
  /**
   * The type limits the numbers, so a further region has to be added there first. Only Fenwick Row
   * uses 3.
   */
  district: District
  /** Whether it takes part in The Vantor. */
  participates: boolean
  /**
   * The neighbourhood by itself. The address repeats it in each language, so a correction has to
   * be made in both.
   */
  place: LangText
  /**
   * Also the address of the mall's car parks, unless a row in `carParks.ts` sets its own, as for
   * the terrace of Solane Place.
   */
  address: LangText
  /**
   * Wording to be shown, with a line break where the hours depend on the day. It is phrased
   * differently in each language, so it is no basis for calculating whether a mall is open.
   */
  hours: LangText
  description: LangText
  /**
   * In decimal degrees, north being positive. Four decimals are exact to about 11 metres.
   */
  latitude: number
  /**
   * East is positive. The values are around 114, which cannot be a latitude, as that ends at 90,
   * so a swapped pair is easy to notice.
   */
  longitude: number
  /**
   * Independent of the numbers in `phases`: Zarvo has a second one that belongs to no phase, and
   * the one of Solane Place's terrace is given only there. A number that occurs in both has to be
   * changed in both. The list may be empty, so the first element need not exist.
   */
  phones: string[]
  email: string
  /**
   * Either the parts of the mall, as for the atrium and terrace of Solane Place, or a single one
   * made by `onePhase`, or none. Code must not rely on a first phase.
   */
  phases: Phase[]
  /**
   * True for four of the malls. As it is required, leaving it out is a compiler error instead of a
   * silent no.
   */
  hasTaxiCamera: boolean
}

/**
 * Nine malls share this object, so changing it changes the hours of all of them. A mall with
 * different hours needs its own, as Fenwick Row has.
 */
const tenToTen: LangText = {
  en: 'Daily 10:00 am – 10:00 pm',
  tc: '每日上午10時至晚上10時',
  sc: '每天 10:00–22:00',
}

/**
 * Shared by four malls. The line break separates the two groups of days in each language.
 */
const tenToElevenOnWeekends: LangText = {
  en: 'Sunday to Thursday 10:00 am – 10:00 pm\nFriday and Saturday 10:00 am – 11:00 pm',
  tc: '星期日至四：上午10時至晚上10時\n星期五及六：上午10時至晚上11時',
  sc: '周日至周四：10:00–22:00\n周五、周六：10:00–23:00',
}

/**
 * For malls that are not divided: the single phase gets the id 1 and, as used below, the mall's
 * own name. Each call creates a new array, so the malls do not share their phases.
 */
const onePhase = (name: LangText, phone: string): Phase[] => [{ id: 1, name, phone }]

/**
 * Kept apart from the list because most malls need their name twice, for `name` and for
 * `onePhase`, and an object literal cannot refer to its own fields. `satisfies` checks that every
 * entry is a `LangText` but keeps the exact keys, so a misspelt `names.zarvo` is an error; with
 * the annotation `Record<string, LangText>`, any key would be accepted.
 */
const names = {
  solanePlace: { en: 'Solane Place', tc: '晴嵐坊', sc: '晴岚坊' },
  mirello: { en: 'Mirello', tc: '覓里', sc: '觅里' },
  tesselCourt: { en: 'Tessel Court', tc: '砌石庭', sc: '砌石庭' },
  zarvo: { en: 'Zarvo', tc: '澤孚', sc: '泽孚' },
  orba: { en: 'Orba', tc: '奧柏', sc: '奥柏' },
  pavaneWalk: { en: 'Pavane Walk', tc: '漪廊', sc: '漪廊' },
  vesk: { en: 'Vesk', tc: '維仕', sc: '维仕' },
  harluneQuay: { en: 'Harlune Quay', tc: '海弦灣', sc: '海弦湾' },
  corvane: { en: 'Corvane', tc: '高梵匯', sc: '高梵汇' },
  quiloPark: { en: 'Quilo Park', tc: '葵朗園', sc: '葵朗园' },
  lumenYard: { en: 'Lumen Yard', tc: '流明倉', sc: '流明仓' },
  nimbra: { en: 'Nimbra', tc: '凝雲', sc: '凝云' },
  astelGate: { en: 'Astel Gate', tc: '星門薈', sc: '星门荟' },
  fenwickRow: { en: 'Fenwick Row', tc: '芬域里', sc: '芬域里' },
} satisfies Record<string, LangText>

/** In the app's order. The id 1 is not used, because it stands for all malls. */
export const malls: readonly Mall[] = [
  {
    id: 5,
    key: 'solane-place',
    name: names.solanePlace,
    district: 0,
    participates: true,
    place: { en: 'Causeway Bay', tc: '銅鑼灣', sc: '铜锣湾' },
    address: {
      en: '18 Solane Street, Causeway Bay, Hong Kong',
      tc: '香港銅鑼灣晴嵐街18號',
      sc: '香港铜锣湾晴岚街18号',
    },
    hours: tenToElevenOnWeekends,
    description: {
      en: 'Three floors around an oval atrium, with daylight from roof to ground. Fashion and beauty on the lower floors, and a terrace of restaurants under the glass.',
      tc: '三層商舖環抱橢圓形中庭，日光由天幕直灑地面。低層雲集時裝與美妝，頂層餐廳就在玻璃天幕之下。',
      sc: '三层商铺环绕椭圆形中庭，阳光从穹顶一路洒到地面。低层是时装与美妆，顶层餐厅就在玻璃天幕之下。',
    },
    latitude: 22.2802,
    longitude: 114.1849,
    phones: ['+852 3555 0105'],
    email: 'hello@solane-place.example',
    phases: [
      { id: 1, name: { en: 'Atrium', tc: '中庭', sc: '中庭' }, phone: '+852 3555 0105' },
      { id: 2, name: { en: 'Terrace', tc: '平台', sc: '露台' }, phone: '+852 3555 0115' },
    ],
    hasTaxiCamera: true,
  },
  {
    id: 8,
    key: 'mirello',
    name: names.mirello,
    district: 0,
    participates: true,
    place: { en: 'Admiralty', tc: '金鐘', sc: '金钟' },
    address: {
      en: '2 Mirello Path, Admiralty, Hong Kong',
      tc: '香港金鐘覓里徑2號',
      sc: '香港金钟觅里径2号',
    },
    hours: tenToTen,
    description: {
      en: 'A glass-vaulted arcade between the park and the station. Small shops, from a tailor to a tea house, for a stroll after work.',
      tc: '玻璃拱頂長廊，一端是公園，一端是車站。由裁縫到茶室，小店林立，下班後最宜慢慢逛。',
      sc: '一条玻璃拱顶长廊，一头是公园，一头是地铁站。从裁缝铺到茶室，小店一家挨着一家，下班后正好慢慢逛。',
    },
    latitude: 22.2789,
    longitude: 114.1655,
    phones: ['+852 3555 0108'],
    email: 'hello@mirello.example',
    phases: onePhase(names.mirello, '+852 3555 0108'),
    hasTaxiCamera: false,
  },
  {
    id: 12,
    key: 'tessel-court',
    name: names.tesselCourt,
    district: 0,
    participates: true,
    place: { en: 'Quarry Bay', tc: '鰂魚涌', sc: '鲗鱼涌' },
    address: {
      en: '45 Tessel Lane, Quarry Bay, Hong Kong',
      tc: '香港鰂魚涌砌石巷45號',
      sc: '香港鲗鱼涌砌石巷45号',
    },
    hours: tenToTen,
    description: {
      en: 'A neighbourhood court paved in mosaic, with a supermarket, a bookshop and somewhere quiet to sit.',
      tc: '以馬賽克鋪地的社區小庭園，有超市、書店，也有靜靜坐下的角落。',
      sc: '马赛克铺地的社区小庭院，有超市、有书店，也有可以安静坐坐的角落。',
    },
    latitude: 22.2876,
    longitude: 114.2119,
    phones: ['+852 3555 0112'],
    email: 'hello@tessel-court.example',
    phases: onePhase(names.tesselCourt, '+852 3555 0112'),
    hasTaxiCamera: false,
  },
  {
    id: 2,
    key: 'zarvo',
    name: names.zarvo,
    district: 1,
    participates: true,
    place: { en: 'Tsim Sha Tsui', tc: '尖沙咀', sc: '尖沙咀' },
    address: {
      en: '1 Zarvo Square, Tsim Sha Tsui, Kowloon',
      tc: '九龍尖沙咀澤孚廣場1號',
      sc: '九龙尖沙咀泽孚广场1号',
    },
    hours: tenToElevenOnWeekends,
    description: {
      en: 'The flagship of The Vantor: a round hall under golden lamps, two floors of watches, jewellery and leather, and the harbour five minutes away.',
      tc: 'The Vantor 旗艦商場：金色燈影下的圓形大堂，兩層名錶、珠寶與皮具，步行五分鐘即達海旁。',
      sc: 'The Vantor 旗舰商场：金色灯影下的圆形大厅，两层名表、珠宝与皮具，步行五分钟就到海边。',
    },
    latitude: 22.2956,
    longitude: 114.1722,
    phones: ['+852 3555 0102', '+852 3555 0122'],
    email: 'hello@zarvo.example',
    phases: onePhase(names.zarvo, '+852 3555 0102'),
    hasTaxiCamera: true,
  },
  {
    id: 34,
    key: 'orba',
    name: names.orba,
    district: 1,
    participates: true,
    place: { en: 'Mong Kok', tc: '旺角', sc: '旺角' },
    address: {
      en: '88 Orba Road, Mong Kok, Kowloon',
      tc: '九龍旺角奧柏道88號',
      sc: '九龙旺角奥柏道88号',
    },
    hours: tenToElevenOnWeekends,
    description: {
      en: 'Under the dome with the golden ball: sportswear, electronics and toys, and kitchens that are busy until late.',
      tc: '穹頂懸着金球，底下是運動服飾、電子產品與玩具，還有營業至深宵的美食。',
      sc: '穹顶悬着一颗金球，底下是运动服饰、数码产品和玩具，还有开到深夜的美食。',
    },
    latitude: 22.3187,
    longitude: 114.1694,
    phones: ['+852 3555 0134'],
    email: 'hello@orba.example',
    phases: onePhase(names.orba, '+852 3555 0134'),
    hasTaxiCamera: false,
  },
  {
    id: 17,
    key: 'pavane-walk',
    name: names.pavaneWalk,
    district: 1,
    participates: true,
    place: { en: 'Kowloon Bay', tc: '九龍灣', sc: '九龙湾' },
    address: {
      en: '30 Pavane Walk, Kowloon Bay, Kowloon',
      tc: '九龍九龍灣漪廊徑30號',
      sc: '九龙九龙湾漪廊径30号',
    },
    hours: tenToTen,
    description: {
      en: 'A tree-lined walk with family shops on both sides, a playground in the middle and benches all along the way.',
      tc: '林蔭步道兩旁都是家庭小店，中央有遊樂場，沿途長椅隨時歇腳。',
      sc: '林荫步道两旁都是适合一家人逛的小店，中间有游乐场，一路都有长椅可以歇脚。',
    },
    latitude: 22.3236,
    longitude: 114.2134,
    phones: ['+852 3555 0117'],
    email: 'hello@pavane-walk.example',
    phases: onePhase(names.pavaneWalk, '+852 3555 0117'),
    hasTaxiCamera: false,
  },
  {
    id: 21,
    key: 'vesk',
    name: names.vesk,
    district: 1,
    participates: true,
    place: { en: 'Kwun Tong', tc: '觀塘', sc: '观塘' },
    address: {
      en: '210 Vesk Street, Kwun Tong, Kowloon',
      tc: '九龍觀塘維仕街210號',
      sc: '九龙观塘维仕街210号',
    },
    hours: tenToElevenOnWeekends,
    description: {
      en: 'Take the long escalators up to six screens, with dinner before and dessert after on the way.',
      tc: '乘長長的扶手電梯直達設有六院的戲院，沿途戲前晚飯、散場甜品一應俱全。',
      sc: '乘长长的扶梯直达六厅影院，看片前的晚饭、散场后的甜品，一路上都有。',
    },
    latitude: 22.3121,
    longitude: 114.2253,
    phones: ['+852 3555 0121'],
    email: 'hello@vesk.example',
    phases: onePhase(names.vesk, '+852 3555 0121'),
    hasTaxiCamera: true,
  },
  {
    id: 23,
    key: 'harlune-quay',
    name: names.harluneQuay,
    district: 1,
    participates: true,
    place: { en: 'Hung Hom', tc: '紅磡', sc: '红磡' },
    address: {
      en: '6 Harlune Promenade, Hung Hom, Kowloon',
      tc: '九龍紅磡海弦灣長廊6號',
      sc: '九龙红磡海弦湾长廊6号',
    },
    hours: tenToTen,
    description: {
      en: 'Armchairs, tall windows and the harbour right outside. Come for homeware and flowers, stay for the sunset.',
      tc: '梳化、落地大窗，窗外就是維港。來選家品和鮮花，順道留下來看日落。',
      sc: '沙发、落地大窗，窗外就是维港。来挑家居用品和鲜花，顺便留下来看日落。',
    },
    latitude: 22.3031,
    longitude: 114.1907,
    phones: ['+852 3555 0123'],
    email: 'hello@harlune-quay.example',
    phases: onePhase(names.harluneQuay, '+852 3555 0123'),
    hasTaxiCamera: false,
  },
  {
    id: 26,
    key: 'corvane',
    name: names.corvane,
    district: 1,
    participates: false,
    place: { en: 'Sham Shui Po', tc: '深水埗', sc: '深水埗' },
    address: {
      en: '120 Corvane Street, Sham Shui Po, Kowloon',
      tc: '九龍深水埗高梵街120號',
      sc: '九龙深水埗高梵街120号',
    },
    hours: tenToTen,
    description: {
      en: 'Escalators that cross in mid-air lead to cameras, computers and everything with a plug.',
      tc: '凌空交錯的扶手電梯，帶你逛遍相機、電腦和各式電器。',
      sc: '凌空交错的扶梯，带你逛遍相机、电脑和各种电器。',
    },
    latitude: 22.3302,
    longitude: 114.1622,
    phones: ['+852 3555 0126'],
    email: 'hello@corvane.example',
    phases: onePhase(names.corvane, '+852 3555 0126'),
    hasTaxiCamera: false,
  },
  {
    id: 9,
    key: 'quilo-park',
    name: names.quiloPark,
    district: 2,
    participates: true,
    place: { en: 'Sha Tin', tc: '沙田', sc: '沙田' },
    address: {
      en: '9 Quilo Road, Sha Tin, New Territories',
      tc: '新界沙田葵朗路9號',
      sc: '新界沙田葵朗路9号',
    },
    hours: tenToTen,
    description: {
      en: 'A mall with a glasshouse on its roof: children’s shops below, a garden café among the ferns above.',
      tc: '天台上有一座玻璃溫室：樓下是兒童用品店，樓上是蕨影間的花園咖啡室。',
      sc: '楼顶有一座玻璃温室：楼下是童装和玩具店，楼上是绿植环绕的花园咖啡馆。',
    },
    latitude: 22.3818,
    longitude: 114.1881,
    phones: ['+852 3555 0109'],
    email: 'hello@quilo-park.example',
    phases: onePhase(names.quiloPark, '+852 3555 0109'),
    hasTaxiCamera: true,
  },
  {
    id: 37,
    key: 'lumen-yard',
    name: names.lumenYard,
    district: 2,
    participates: true,
    place: { en: 'Tsuen Wan', tc: '荃灣', sc: '荃湾' },
    address: {
      en: '64 Lumen Street, Tsuen Wan, New Territories',
      tc: '新界荃灣流明街64號',
      sc: '新界荃湾流明街64号',
    },
    hours: tenToTen,
    description: {
      en: 'An old brick mill turned market hall, with bakers, potters and a record shop under the beams.',
      tc: '舊紗廠紅磚倉活化而成的市集，樑下有麵包師、陶藝家，還有唱片店。',
      sc: '由老纱厂红砖仓库改造的市集，屋梁下有面包房、陶艺工作室，还有唱片店。',
    },
    latitude: 22.3709,
    longitude: 114.1142,
    phones: ['+852 3555 0137'],
    email: 'hello@lumen-yard.example',
    phases: onePhase(names.lumenYard, '+852 3555 0137'),
    hasTaxiCamera: false,
  },
  {
    id: 29,
    key: 'nimbra',
    name: names.nimbra,
    district: 2,
    participates: true,
    place: { en: 'Tseung Kwan O', tc: '將軍澳', sc: '将军澳' },
    address: {
      en: '3 Nimbra Avenue, Tseung Kwan O, New Territories',
      tc: '新界將軍澳凝雲大道3號',
      sc: '新界将军澳凝云大道3号',
    },
    hours: tenToTen,
    description: {
      en: 'A white hall where paper clouds drift overhead. Home, design and a small cinema for rainy afternoons.',
      tc: '純白大堂，頭上飄着紙雲。有家居設計，也有適合雨天下午的小戲院。',
      sc: '纯白大厅，头顶飘着纸云。有家居设计，也有适合雨天下午的小影院。',
    },
    latitude: 22.3072,
    longitude: 114.2598,
    phones: ['+852 3555 0129'],
    email: 'hello@nimbra.example',
    phases: onePhase(names.nimbra, '+852 3555 0129'),
    hasTaxiCamera: false,
  },
  {
    id: 31,
    key: 'astel-gate',
    name: names.astelGate,
    district: 2,
    participates: false,
    place: { en: 'Tuen Mun', tc: '屯門', sc: '屯门' },
    address: {
      en: '77 Astel Road, Tuen Mun, New Territories',
      tc: '新界屯門星門路77號',
      sc: '新界屯门星门路77号',
    },
    hours: tenToTen,
    description: {
      en: 'Walk in through gates lit like the night sky. Everyday shops on the ground floor, hot pot upstairs.',
      tc: '穿過有如星空的大門，地下是日常所需，樓上是熱騰騰的火鍋。',
      sc: '穿过星空般的大门，首层是日常所需，楼上是热气腾腾的火锅。',
    },
    latitude: 22.3911,
    longitude: 113.9768,
    phones: ['+852 3555 0131'],
    email: 'hello@astel-gate.example',
    phases: onePhase(names.astelGate, '+852 3555 0131'),
    hasTaxiCamera: false,
  },
  {
    // A small mall without phases, a phone number, an e-mail address or a taxi camera, to test pages without
    // them.
    id: 40,
    key: 'fenwick-row',
    name: names.fenwickRow,
    district: 3,
    participates: false,
    place: { en: 'Discovery Bay', tc: '愉景灣', sc: '愉景湾' },
    address: {
      en: 'Fenwick Row, Discovery Bay, Lantau Island',
      tc: '大嶼山愉景灣芬域里',
      sc: '大屿山愉景湾芬域里',
    },
    hours: {
      en: 'Daily 9:00 am – 8:00 pm',
      tc: '每日上午9時至晚上8時',
      sc: '每天 9:00–20:00',
    },
    description: {
      en: 'A lane of little shops beside the ferry pier.',
      tc: '碼頭旁的一條小店街。',
      sc: '渡轮码头旁的一条小店街。',
    },
    latitude: 22.2953,
    longitude: 114.0152,
    phones: [],
    email: '',
    phases: [],
    hasTaxiCamera: false,
  },
]

/**
 * Accepts `null` so that callers can pass on an id that may be absent; no mall has it, so the
 * result is `undefined`, as for an unknown id or for 1. Malls outside the programme are found too,
 * so callers have to check `participates` themselves, as `carParksOf` does.
 */
export function findMall(id: number | null): Mall | undefined {
  return malls.find(mall => mall.id === id)
}
