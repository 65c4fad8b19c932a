import { text, type LangText } from './texts'

/** An offer of one mall. */
export type MallOffer = {
  id: number
  mallId: number
  /** A picture of `offers/`. */
  picture: string
  title: LangText
  caption: LangText
  detail: LangText
  /** Categories of shops. */
  categories: number[]
  /** Days from now. The offer leaves the app with the last one. */
  days: [first: number, last: number]
  /** Has a web page of its own in place of the app's page. */
  isWebPage?: true
}

export const mallOffers: readonly MallOffer[] = [
  {
    id: 5101,
    mallId: 5,
    picture: 'christmas',
    title: text('A Green Christmas', '翠綠聖誕', '翠绿圣诞'),
    caption: text('A small fir for your table', '小聖誕樹陪你過節', '小圣诞树陪你过节'),
    detail: text(
      'Spend HK$800 in one day and take home a small potted fir. While stocks last, one for each member.',
      '即日消費滿 HK$800，即可獲贈小盆栽聖誕樹一棵。每位會員限領一棵，送完即止。',
      '当日消费满 HK$800，即可获赠小盆栽圣诞树一棵。每位会员限领一棵，送完为止。',
    ),
    categories: [10, 16, 18],
    days: [-20, 12],
  },
  {
    id: 5102,
    mallId: 5,
    picture: 'winter-warmers',
    title: text('Winter Warmers', '冬日暖意', '冬日暖意'),
    caption: text('Hot drinks at half price after six', '晚上六時後熱飲半價', '晚上六点后热饮半价'),
    detail: text(
      'Every day after 6 pm, cafés on Level 3 serve hot drinks at half price. Show your member code when you order.',
      '每晚六時後，3樓咖啡店熱飲半價。落單時請出示會員二維碼。',
      '每天 18:00 后，3层的咖啡店热饮半价。点单时请出示会员二维码。',
    ),
    categories: [34],
    days: [-10, 50],
  },
  {
    id: 2101,
    mallId: 2,
    picture: 'new-year-countdown',
    title: text('Countdown by the Harbour', '海港倒數夜', '海港倒数夜'),
    caption: text(
      'Music and lights until midnight',
      '音樂與燈影伴你到午夜',
      '音乐与灯影伴你到午夜',
    ),
    detail: text(
      'The round hall stays open until 1 am, with live music from 9 pm. Members enjoy reserved places at the windows.',
      '圓形大堂開放至凌晨一時，晚上九時起有現場音樂。會員可享窗邊預留座位。',
      '圆形大厅开放至次日凌晨 1:00，21:00 起有现场音乐。会员可享窗边预留座位。',
    ),
    categories: [14],
    days: [-5, 20],
    isWebPage: true,
  },
  {
    id: 34101,
    mallId: 34,
    picture: 'harbour-food-week',
    title: text('Harbour Food Week', '海港美食週', '海港美食周'),
    caption: text('Set dinners for two from HK$388', '二人晚餐 HK$388 起', '双人晚餐 HK$388 起'),
    detail: text(
      'Five restaurants under the dome serve a menu for two. Book a table in the app to be sure of one.',
      '穹頂下五間餐廳推出二人晚餐套餐，建議先於應用程式內訂座。',
      '穹顶下五家餐厅推出双人晚餐套餐，建议提前在应用内订座。',
    ),
    categories: [30, 31, 33],
    days: [-3, 30],
  },
  {
    // Its last day has passed, but the file still lists it.
    id: 34102,
    mallId: 34,
    picture: 'mid-autumn',
    title: text('Lantern Evenings', '燈影夜', '灯影夜'),
    caption: text('A lantern for every child', '小朋友人手一個燈籠', '每位小朋友一盏灯笼'),
    detail: text(
      'Children carry a paper lantern through the mall.',
      '小朋友提着紙燈籠遊走商場。',
      '小朋友提着纸灯笼逛商场。',
    ),
    categories: [15],
    days: [-90, -60],
  },
]

/** An offer of one of the programme's partner merchants. */
export type MerchantOffer = {
  id: number
  /** Names the merchant's pictures. */
  brand: string
  title: LangText
  detail: LangText
  terms: LangText
  shops: { mallId: number; unit: string }[]
}

export const merchantOffers: readonly MerchantOffer[] = [
  {
    id: 901,
    brand: 'bellarose',
    title: text('10% off leather bags', '皮具九折', '皮具九折'),
    detail: text(
      'Members of The Vantor save 10% on all leather bags at regular prices.',
      'The Vantor 會員購買正價皮具可享九折。',
      'The Vantor 会员购买正价皮具可享九折。',
    ),
    terms: text(
      'Not to be used with other offers.',
      '不可與其他優惠同時使用。',
      '不可与其他优惠同时使用。',
    ),
    shops: [
      { mallId: 2, unit: '102' },
      { mallId: 5, unit: '105' },
    ],
  },
  {
    id: 902,
    brand: 'hearth-and-linden',
    title: text('A linen napkin with every tablecloth', '買檯布送亞麻餐巾', '买桌布送亚麻餐巾'),
    detail: text(
      'Buy a tablecloth and choose a napkin in a matching colour, with our compliments.',
      '購買檯布一張，即可挑選同色系餐巾一條，費用全免。',
      '购买桌布一张，即可挑选同色系餐巾一条，免费赠送。',
    ),
    terms: text('While stocks last.', '數量有限，送完即止。', '数量有限，送完为止。'),
    shops: [
      { mallId: 23, unit: 'G10 & G11' },
      { mallId: 23, unit: 'G12' },
    ],
  },
]

/** What the programme itself promotes: tips for earning points, and news with or without a page. */
export type Promotion = {
  id: number
  /** A picture of `offers/`. */
  picture: string
  title: LangText
  detail: LangText
  isEarnTip: boolean
  days: [first: number, last: number]
  /** The address of a web page on the stand-in that opens in place of the app's page. */
  link?: string
}

export const promotions: readonly Promotion[] = [
  {
    id: 701,
    picture: 'rainy-days',
    title: text('Rainy Day Rewards', '雨天有賞', '雨天有礼'),
    detail: text(
      'Earn double points on every rainy day. We check the weather, you open the umbrella.',
      '下雨天消費可賺雙倍積分。天氣由我們留意，你只須打開雨傘。',
      '下雨天消费可赚双倍积分。天气由我们留意，你只管撑伞。',
    ),
    isEarnTip: true,
    days: [-30, 60],
  },
  {
    id: 702,
    picture: 'art-month',
    title: text('Art Month', '藝術月', '艺术月'),
    detail: text(
      'Ten malls turn into galleries. Collect a stamp at each and receive a print.',
      '十個商場化身藝廊，集齊印章即可換領版畫一幅。',
      '十家商场变身画廊，集齐印章即可兑换版画一幅。',
    ),
    isEarnTip: false,
    days: [-2, 90],
  },
  {
    id: 703,
    picture: 'lunar-new-year',
    title: text('Blossoms for the New Year', '花開迎新歲', '花开迎新岁'),
    detail: text('', '', ''),
    isEarnTip: false,
    days: [-1, 60],
    link: '/articles/web/103',
  },
]
