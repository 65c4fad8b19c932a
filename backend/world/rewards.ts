import { text, type LangText } from './texts'

/** The price: only points, several prices in points and dollars, or the dollars of a flash deal. */
type Price =
  | { points: number }
  | { tiers: [points: number, dollars: number][] }
  | { dollars: [before: number, now: number] }

export type Reward = Price & {
  /** Gifts begin with "GG", coupons with "CC". */
  id: string
  /** The key of a shop or restaurant; the malls' own rewards have none. */
  brand?: string
  categoryId: number
  /** A picture of `rewards/`. */
  picture: string
  name: LangText
  description: LangText
  terms: LangText
  /** The malls that offer it; empty for all malls of the programme. */
  mallIds: number[]
  /**
   * The stock of each of these malls, or of all malls together if none are listed. Missing if it is
   * unlimited.
   */
  stock?: number[]
  /** Relative to today. */
  days: [first: number, last: number]
  isRecommended?: true
  /** For members from the second level on, or in the list of the hotel. */
  isFor?: 'selected members' | 'hotel guests'
  /** The name in Simplified Chinese is missing. */
  lacksSimplifiedName?: true
}

/** The days of the flash deals, relative to today. */
export const FLASH_DEAL_DAYS: Reward['days'] = [-1, 7]

const collectSoon = text(
  'Collect it at the Customer Care Centre within 14 days. Points cannot be returned.',
  '請於14天內到顧客服務中心領取。積分恕不退還。',
  '请在 14 天内到顾客服务中心领取。积分不予退还。',
)
const oneForEach = text(
  'One coupon per purchase. It cannot be exchanged for cash or used with other offers.',
  '每次消費限用一張，不可兌換現金或與其他優惠同時使用。',
  '每次消费限用一张，不可兑换现金或与其他优惠同时使用。',
)
const bookAhead = text(
  'Book at least one day ahead. One coupon per table; it cannot be exchanged for cash or used with other offers.',
  '請最少提前一天預約。每枱限用一張，不可兌換現金或與其他優惠同時使用。',
  '请至少提前一天预约。每桌限用一张，不可兑换现金或与其他优惠同时使用。',
)
const parkingTerms = text(
  'Show the coupon at the shroff before you drive out. For private cars only.',
  '駛離停車場前請於繳費處出示優惠券。只適用於私家車。',
  '离开停车场前请在缴费处出示优惠券。仅限私家车。',
)
const hotelTerms = text(
  'Subject to rooms being free. Not valid on the eve of public holidays.',
  '視乎客房供應而定，公眾假期前夕不適用。',
  '视客房供应情况而定，公众假期前一天不适用。',
)
const warranty = text(
  'The shop gives a warranty of one year. Points and payments cannot be returned.',
  '商店提供一年保養。積分及款項恕不退還。',
  '店铺提供一年保修。积分和款项不予退还。',
)

// prettier-ignore
export const rewards: readonly Reward[] = [
  {
    id: 'CC2004', brand: 'maison-orle', categoryId: 1002, picture: 'afternoon-tea', isRecommended: true,
    tiers: [[800, 120], [1500, 0], [0, 240]], mallIds: [5, 2, 29], stock: [12, 50, 0], days: [0, 110],
    name: text('Afternoon Tea for Two', '二人英式下午茶', '二人英式下午茶'),
    description: text(
      'Three tiers of finger sandwiches, warm scones and petits fours, served with a pot of loose-leaf tea each. Daily from 14:30 to 17:30.',
      '三層架盛滿手指三文治、暖鬆餅及精緻甜點，每位配散葉茶一壺。每日下午2時30分至5時30分供應。',
      '三层架盛满手指三明治、热司康和精致甜点，每位配散叶茶一壶。每天 14:30–17:30 供应。',
    ),
    terms: bookAhead,
  },
  {
    id: 'GG1001', brand: 'peony-post', categoryId: 2002, picture: 'seasonal-bouquet', isRecommended: true,
    points: 1200, mallIds: [2, 5, 9, 23], stock: [60, 80, 49, 50], days: [-1, 75],
    name: text('Seasonal Bouquet, Wrapped by Hand', '時令花束，花藝師包裝', '时令花束，花艺师包装'),
    description: text(
      'What the market has best this week, tied and wrapped while you wait.',
      '精選當週最美花材，由花藝師即場紮製包裝。',
      '精选本周最美花材，由花艺师现场扎制包装。',
    ),
    terms: collectSoon,
  },
  {
    id: 'GG1002', brand: 'voltane', categoryId: 2003, picture: 'headphones', isRecommended: true,
    dollars: [1280, 880], mallIds: [5], stock: [8], days: FLASH_DEAL_DAYS,
    name: text('Wireless Headphones', '無線耳機', '无线耳机'),
    description: text(
      'Thirty hours of music, and quiet when you want it.',
      '連續播放三十小時，隨時隔絕嘈音。',
      '连续播放三十小时，随时隔绝噪音。',
    ),
    terms: warranty,
  },
  {
    id: 'GG1003', brand: 'summit-lane', categoryId: 2002, picture: 'steel-tumbler', isRecommended: true,
    dollars: [128, 88], mallIds: [5], stock: [0], days: FLASH_DEAL_DAYS,
    name: text('Steel Tumbler', '不鏽鋼保溫杯', '不锈钢保温杯'),
    description: text(
      'Hot for six hours, cold for twelve. In ochre or petrol.',
      '保溫六小時，保冷十二小時。備有赭黃及湖水藍兩色。',
      '保温六小时，保冷十二小时。有赭黄和湖蓝两色。',
    ),
    terms: collectSoon,
  },
  {
    id: 'CC2005', brand: 'maison-orle', categoryId: 1002, picture: 'macarons-jasmine-tea', isRecommended: true,
    points: 450, mallIds: [5], stock: [12], days: [-2, 60],
    name: text('Macaron Trio and a Pot of Jasmine Tea', '馬卡龍三款配茉莉花茶', '马卡龙三款配茉莉花茶'),
    description: text(
      'Pistachio, raspberry and mango, baked this morning.',
      '開心果、紅桑子與芒果三味，每朝新鮮焗製。',
      '开心果、树莓与芒果三种口味，每天早上现烤。',
    ),
    terms: oneForEach,
  },
  {
    id: 'GG1004', brand: 'ombrelle', categoryId: 2001, picture: 'amber-cedar-perfume', isRecommended: true,
    tiers: [[1600, 220]], mallIds: [5], stock: [64], days: [-3, 120],
    name: text('Amber & Cedar Eau de Parfum, 50 ml', '琥珀雪松香水50毫升', '琥珀雪松香水50毫升'),
    description: text(
      'Warm amber over dry cedar wood. Blended in the shop.',
      '溫暖琥珀襯托乾爽雪松，於店內調製。',
      '温暖琥珀衬托干爽雪松，店内调制。',
    ),
    terms: collectSoon,
  },
  {
    id: 'CC2006', categoryId: 3002, picture: 'film-tickets-popcorn', isRecommended: true,
    points: 900, mallIds: [21, 34], stock: [120, 200], days: [-5, 50],
    name: text('Two Film Tickets with Popcorn', '戲票兩張連爆谷', '电影票两张连爆米花'),
    description: text(
      'For any film on any day, with a large box of popcorn to share.',
      '任何日子、任何電影均適用，附送大爆谷一份。',
      '任何日期、任何影片均可使用，附赠大份爆米花。',
    ),
    terms: oneForEach,
  },
  {
    // A negative stock: more pieces were reserved than available.
    id: 'GG1005', brand: 'tallow-lane', categoryId: 2002, picture: 'fig-candle', isRecommended: true,
    points: 700, mallIds: [8], stock: [-2], days: [-6, 40],
    name: text('Fig Candle', '無花果香薰蠟燭', '无花果香薰蜡烛'),
    description: text(
      'Burns for forty hours and smells of a garden in August.',
      '可燃點四十小時，散發八月花園的氣息。',
      '可燃烧四十小时，散发八月花园的气息。',
    ),
    terms: collectSoon,
  },
  {
    id: 'GG1006', brand: 'peony-post', categoryId: 2002, picture: 'succulent-trio',
    tiers: [[500, 40], [900, 0]], mallIds: [2], stock: [12], days: [-8, 100],
    name: text('Succulent Trio', '多肉植物三盆', '多肉植物三盆'),
    description: text(
      'Three plants that forgive a forgotten watering.',
      '三盆忘記澆水也不怕的小植物。',
      '三盆忘记浇水也没关系的小植物。',
    ),
    terms: collectSoon,
  },
  {
    id: 'GG1007', categoryId: 2002, picture: 'umbrella', isRecommended: true,
    tiers: [[600, 40], [900, 0]], mallIds: [5, 8, 17, 34], stock: [40, 30, 55, 70], days: [-9, 130],
    name: text('Storm Umbrella', '防風雨傘', '防风雨伞'),
    description: text(
      'Sixteen ribs and a wooden handle, tested in a typhoon.',
      '十六骨傘架配木手柄，經颱風考驗。',
      '十六骨伞架配木手柄，经过台风考验。',
    ),
    terms: collectSoon,
  },
  {
    id: 'CC2001', categoryId: 1001, picture: 'dining-coupon', isRecommended: true,
    points: 1000, mallIds: [], days: [-12, 90],
    name: text('HK$100 Dining Coupon', 'HK$100 餐飲券', 'HK$100 餐饮券'),
    description: text(
      'Counts at every restaurant of the participating malls.',
      '適用於參與商場內所有餐廳。',
      '适用于参与商场内所有餐厅。',
    ),
    terms: oneForEach,
  },
  {
    // Valid in all malls, with a common stock.
    id: 'CC2002', categoryId: 2004, picture: 'shopping-coupon',
    points: 500, mallIds: [], stock: [480], days: [-12, 90],
    name: text('HK$50 Shopping Coupon', 'HK$50 購物券', 'HK$50 购物券'),
    description: text(
      'For purchases of HK$200 or more.',
      '消費滿 HK$200 即可使用。',
      '消费满 HK$200 即可使用。',
    ),
    terms: oneForEach,
  },
  {
    id: 'CC2003', brand: 'peony-post', categoryId: 31101, picture: 'gift-card',
    points: 2000, mallIds: [2, 5, 9, 23], stock: [90, 90, 90, 90], days: [-14, 180],
    name: text('HK$200 Gift Card', 'HK$200 禮品卡', 'HK$200 礼品卡'),
    description: text(
      'For somebody who likes to choose. Comes in a box with a ribbon.',
      '送給喜歡自己挑選的人，附絲帶禮盒。',
      '送给喜欢自己挑选的人，附丝带礼盒。',
    ),
    terms: oneForEach,
  },
  {
    id: 'CC2007', categoryId: 3003, picture: 'parking-two-hours', isRecommended: true,
    points: 400, mallIds: [2, 5, 17, 34], days: [-15, 45],
    name: text('Two Hours of Free Parking', '兩小時免費泊車', '两小时免费停车'),
    description: text(
      'On top of the hours that your receipts earn.',
      '可與消費泊車優惠一併使用。',
      '可与消费停车优惠同时使用。',
    ),
    terms: parkingTerms,
  },
  {
    id: 'CC2008', categoryId: 3003, picture: 'parking-weekend',
    tiers: [[1000, 60], [1800, 0]], mallIds: [9, 23], stock: [25, 10], days: [-16, 30],
    name: text('Weekend Parking Pass', '週末泊車證', '周末停车证'),
    description: text(
      'From Friday at six to Sunday at midnight, as often as you like.',
      '星期五晚上6時至星期日午夜，任意進出。',
      '周五 18:00 至周日 24:00，不限次数进出。',
    ),
    terms: parkingTerms,
  },
  {
    id: 'GG1008', brand: 'tinker-and-top', categoryId: 2003, picture: 'wooden-train', lacksSimplifiedName: true,
    points: 850, mallIds: [8, 9, 17], stock: [20, 15, 9], days: [-18, 65],
    name: text('Wooden Train', '木製小火車', '木制小火车'),
    description: text(
      'An engine and three wagons in painted beech. For children from two.',
      '彩繪櫸木車頭及三節車廂，適合兩歲或以上兒童。',
      '彩绘榉木车头和三节车厢，适合两岁及以上儿童。',
    ),
    terms: collectSoon,
  },
  {
    id: 'GG1009', brand: 'harvest-hall', categoryId: 2002, picture: 'canvas-tote',
    tiers: [[0, 0]], mallIds: [9], stock: [150], days: [-20, 20],
    name: text('Canvas Market Tote', '帆布購物袋', '帆布购物袋'),
    description: text(
      'Our thanks for leaving the plastic bag at the till.',
      '多謝您走塑購物，送您環保袋一個。',
      '感谢您不用塑料袋，送您环保袋一个。',
    ),
    terms: collectSoon,
  },
  {
    id: 'GG1010', brand: 'stride-harbour', categoryId: 2001, picture: 'running-shoes', isRecommended: true,
    tiers: [[2500, 300], [5000, 0]], mallIds: [5, 17, 34], stock: [14, 6, 22], days: [-22, 80],
    name: text('Running Shoes', '跑步鞋', '跑步鞋'),
    description: text(
      'Your size and step are measured in the shop.',
      '店員會為您量度尺碼及步姿。',
      '店员会为您测量尺码和步态。',
    ),
    terms: warranty,
  },
  {
    id: 'GG1011', brand: 'meridian-hour', categoryId: 2001, picture: 'watch',
    tiers: [[9000, 900]], mallIds: [2], stock: [3], days: [-24, 55],
    name: text('Leather Strap Watch', '皮帶腕錶', '皮带腕表'),
    description: text(
      'A mechanical movement behind a plain white dial.',
      '素白錶面，內藏機械機芯。',
      '素白表盘，内藏机械机芯。',
    ),
    terms: warranty,
  },
  {
    id: 'GG1012', brand: 'oat-and-ember', categoryId: 1002, picture: 'chocolate-box', isRecommended: true,
    tiers: [[350, 30]], mallIds: [8, 9, 37], stock: [33, 50, 18], days: [-26, 35],
    name: text('Box of Twenty Chocolates', '二十顆裝朱古力', '二十颗装巧克力'),
    description: text(
      'Dark, milk and one with chilli. Nobody knows which.',
      '黑、牛奶，還有一顆辣椒味，猜猜是哪一顆？',
      '黑巧、牛奶，还有一颗辣椒味，猜猜是哪一颗？',
    ),
    terms: collectSoon,
  },
  {
    id: 'CC2009', brand: 'ondine', categoryId: 3001, picture: 'spa-morning',
    tiers: [[2000, 180], [3800, 0]], mallIds: [8], stock: [16], days: [-28, 70],
    name: text('Spa Morning', '晨間水療', '晨间水疗'),
    description: text(
      'Ninety minutes for back, neck and whatever you think about too much.',
      '九十分鐘舒緩背部與肩頸，放下思緒。',
      '九十分钟舒缓背部与肩颈，放下思绪。',
    ),
    terms: bookAhead,
  },
  {
    id: 'GG1013', brand: 'bellarose', categoryId: 2001, picture: 'leather-bag', isFor: 'selected members',
    tiers: [[3000, 680], [8000, 0]], mallIds: [2, 5], stock: [5, 4], days: [-4, 25],
    name: text('Leather Day Bag', '真皮日用手袋', '真皮日用手袋'),
    description: text(
      'Sewn by hand for members who have been with us for long.',
      '人手縫製，獻給一直支持我們的會員。',
      '手工缝制，献给一直支持我们的会员。',
    ),
    terms: warranty,
  },
  {
    id: 'CC2010', brand: 'emberline', categoryId: 1001, picture: 'gift-card', isFor: 'selected members',
    points: 3000, mallIds: [2], stock: [20], days: [-4, 25],
    name: text('HK$400 Steakhouse Card', 'HK$400 扒房禮品卡', 'HK$400 牛排馆礼品卡'),
    description: text(
      'Dinner at Emberline, at a price that we do not tell everybody.',
      '炭線扒房晚餐，專享積分價。',
      '炭线扒房晚餐，专享积分价。',
    ),
    terms: bookAhead,
  },
  {
    id: 'CC2011', categoryId: 3001, picture: 'hotel-night', isFor: 'hotel guests', isRecommended: true,
    tiers: [[6000, 600], [11000, 0]], mallIds: [23], stock: [30], days: [-10, 140],
    name: text('One Hotel Night for Two', '酒店二人住宿一晚', '酒店双人住宿一晚'),
    description: text(
      'A room above the harbour at the Harlune Hotel.',
      '入住海弦酒店海景客房一晚。',
      '入住海弦酒店海景客房一晚。',
    ),
    terms: hotelTerms,
  },
  {
    id: 'CC2012', categoryId: 3001, picture: 'hotel-breakfast', isFor: 'hotel guests',
    tiers: [[7500, 800]], mallIds: [23], stock: [11], days: [-10, 140],
    name: text('Staycation with Breakfast in Bed', '酒店住宿連床上早餐', '酒店住宿含床上早餐'),
    description: text(
      'Stay until two, and let the breakfast come to you.',
      '可延遲至下午2時退房，早餐直送床邊。',
      '可延迟至 14:00 退房，早餐送到床边。',
    ),
    terms: hotelTerms,
  },
]

export const isGift = ({ id }: Reward) => id.startsWith('GG')

/** Whether a mall offers it. Ids below 2 stand for all malls. */
export function isAtMall({ mallIds }: Pick<Reward, 'mallIds'>, mallId: number): boolean {
  return mallId < 2 || mallIds.length === 0 || mallIds.includes(mallId)
}

export type FlashDeal = Extract<Reward, { dollars: unknown }>

export const isFlashDeal = (reward: Reward): reward is FlashDeal => 'dollars' in reward

export function findReward(rewardId: string): Reward | undefined {
  return rewards.find(({ id }) => id === rewardId)
}
