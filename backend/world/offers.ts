/*
 * Expands a table of offers, each written once with the malls that have it, into one flat list
 * with an entry for each pair of offer and mall. The type of the table's rows is derived from the
 * exported type, so a new required field must be filled in for each row and then reaches the list
 * without a change to the mapping. The mapping runs once, when the module is loaded, and its
 * result is shared by whoever imports it. Days stay offsets from today: nothing here turns them
 * into dates or drops offers that have ended, so number 124, with days -90 to -60, is in the list
 * too.
 */
import { text, type LangText } from './texts'

/** An offer of one mall. */
export type MallOffer = {
  /**
   * Made of the mall and the row's number: number 101 in mall 23 is 23 * 1000 + 101 = 23101, and
   * in mall 2 it is 2101. This stays unique only while numbers are below 1000 and differ from row
   * to row; number 1001 in mall 2 would become 3001, the same as number 1 in mall 3. Rows can be
   * moved without changing an id, but a new number changes the ids of that offer in each of its
   * malls.
   */
  id: number
  /**
   * One mall only, so an offer that runs in nine malls, such as number 123, appears as nine
   * entries that differ just in this field and the id. Nothing here checks that a mall with this
   * number exists, so a typing error in a row goes through unnoticed.
   */
  mallId: number
  /** The path of a picture. Banners from `offers/` are also shown on the home page. */
  picture: string
  /**
   * Paths in the same form as the main picture, with a folder and no file extension. Rows with a
   * single picture leave the field out instead of giving an empty array, so readers must expect
   * undefined. A path from `offers/` can occur here while the main picture is in another folder,
   * as in numbers 103 and 104.
   */
  morePictures?: string[]
  /**
   * Written with `text` in the order English, traditional Chinese, simplified Chinese. The three
   * are plain strings, so the compiler doesn't notice if the two Chinese ones are swapped.
   * Discounts are counted the other way round in Chinese, which names the part that is still paid:
   * 30% off is 七折, seven tenths of the price, and 20% off is 八折.
   */
  title: LangText
  /**
   * Holds the conditions that no other field expresses, such as weekdays, hours, minimum spending
   * and membership. They are prose only: number 103 is valid on Fridays from five, but its days
   * just say that it began eight days ago and has no end. A change to such a condition must
   * therefore be made in the three languages by hand, and often in the title as well.
   */
  detail: LangText
  /** Categories of shops. */
  categories: number[]
  /** Relative to today. After the last day, if there is one, the offer disappears from the app. */
  days: [first: number, last: number | null]
  /** Whether it has a web page instead of a page in the app. */
  isWebPage?: true
}

/** Shops and restaurants have the same offer in several malls. */
type Row = Omit<MallOffer, 'id' | 'mallId'> & { number: number; mallIds: number[] }

// prettier-ignore
const rows: readonly Row[] = [
  {
    number: 101, mallIds: [2, 23], picture: 'offers/new-year-countdown', categories: [33], days: [-5, 40], isWebPage: true,
    title: text('Fireworks by the Harbour', '海港煙花夜', '海港烟花夜'),
    detail: text(
      'On the last Saturday of the month the tall windows are the best seats in town. Members come in until nine.',
      '每月最後一個星期六，落地窗邊就是全城最佳座位。會員可於晚上九時前入場。',
      '每月最后一个周六，落地窗边就是全城最好的座位。会员可在 21:00 前入场。',
    ),
  },
  {
    number: 102, mallIds: [5, 29, 34], picture: 'dining/pork-bone-ramen', categories: [31], days: [-3, 58],
    morePictures: ['dining/kumori-noodle-bar-interior'],
    title: text('A free side dish with every two ramen bowls', '惠顧兩碗拉麵，送小食一客', '买两碗拉面，送小食一份'),
    detail: text(
      'Order any two bowls at Kumori Noodle Bar and choose dumplings, edamame or a soft egg with our compliments.',
      '於雲森拉麵惠顧任何兩碗拉麵，即送餃子、枝豆或溏心蛋一客。',
      '在云森拉面任点两碗拉面，即送饺子、毛豆或溏心蛋一份。',
    ),
  },
  {
    number: 103, mallIds: [5, 2, 9, 23, 40], picture: 'rewards/seasonal-bouquet', categories: [16], days: [-8, null],
    morePictures: ['shops/peony-post-front', 'offers/for-mothers'],
    title: text('Flowers at half price every Friday', '逢星期五鮮花半價', '每周五鲜花半价'),
    detail: text(
      'From five in the afternoon, Peony Post sells the bouquets of the day at half price.',
      '逢星期五下午五時起，芍藥花舍即日花束半價發售。',
      '每周五 17:00 起，芍药花舍当日花束半价出售。',
    ),
  },
  {
    number: 104, mallIds: [8, 17, 26], picture: 'dining/sunny-kettle-interior', categories: [34], days: [-12, 27],
    morePictures: ['offers/popup-summer-teas'],
    title: text('Second iced tea at half price before noon', '正午前第二杯冰茶半價', '中午前第二杯冰茶半价'),
    detail: text(
      'Lemon, lime or passion fruit: every day until twelve at Sunny Kettle.',
      '檸檬、青檸或熱情果：每日正午十二時前，於晴壺冰室享用。',
      '柠檬、青柠或百香果：每天 12:00 前，在晴壶冰室享用。',
    ),
  },
  {
    number: 105, mallIds: [8, 9, 37, 40], picture: 'rewards/latte-workshop', categories: [34], days: [-20, 50],
    title: text('Hot drinks at half price after six', '晚上六時後熱飲半價', '晚上六点后热饮半价'),
    detail: text(
      'The ovens of Oat & Ember are off by then, but the coffee machine isn’t. Show your member code when you order.',
      '麥燼麵包的焗爐已關，咖啡機仍然開動。落單時請出示會員二維碼。',
      '麦烬面包的烤炉已经关了，咖啡机还开着。点单时请出示会员二维码。',
    ),
  },
  {
    number: 106, mallIds: [2, 5], picture: 'rewards/leather-bag', categories: [11], days: [-6, 36],
    morePictures: ['shops/bellarose-front'],
    title: text('Up to 30% off leather bags', '皮具低至七折', '皮具低至七折'),
    detail: text(
      'Bellarose makes room for a new collection. Repairs are free for a year.',
      '貝羅皮具為新系列騰出位置，購買後更享一年免費維修。',
      '贝罗皮具为新系列腾位置，购买后还可享一年免费维修。',
    ),
  },
  {
    number: 107, mallIds: [2, 5, 17], picture: 'offers/mid-autumn', categories: [15, 16], days: [-2, 21],
    title: text('Lantern Evenings', '燈影夜', '灯影夜'),
    detail: text(
      'Two hundred lanterns hang in the hall, and every child gets a small one to carry. Daily from seven to nine.',
      '大堂掛起二百盞燈籠，每位小朋友更可獲贈小燈籠一個。每晚七時至九時。',
      '大厅挂起两百盏灯笼，每位小朋友还能领一盏小灯笼。每晚 19:00–21:00。',
    ),
  },
  {
    number: 108, mallIds: [2, 5, 29], picture: 'rewards/amber-cedar-perfume', categories: [13], days: [-15, 85],
    title: text('A free sample with every perfume', '購買香水送試用裝', '买香水送试用装'),
    detail: text(
      'Choose a 5 ml bottle of another scent at Ombrelle and wear it for a week.',
      '於傘下香氛任選另一款5毫升香水，細味一星期。',
      '在伞下香氛任选另一款 5 毫升香水，用上一周。',
    ),
  },
  {
    number: 109, mallIds: [5, 8, 12, 17, 29], picture: 'offers/back-to-school', categories: [15, 16], days: [-10, 15],
    title: text('Ready for School', '開學準備', '开学准备'),
    detail: text(
      'Three notebooks for the price of two, and names engraved on pens while you wait.',
      '筆記簿買二送一，即場免費於筆桿刻上姓名。',
      '笔记本买二送一，现场免费在笔杆刻上姓名。',
    ),
  },
  {
    number: 110, mallIds: [34, 21, 23], picture: 'offers/harbour-food-week', categories: [30, 31, 33], days: [-3, 30],
    morePictures: ['dining/harbour-paella', 'dining/mussels-fries', 'dining/butter-chicken'],
    title: text('Harbour Food Week', '海港美食週', '海港美食周'),
    detail: text(
      'Five restaurants serve a set dinner for two from HK$388. Book a table in the app to be sure of one.',
      '五間餐廳推出二人晚餐套餐，HK$388 起，建議先於應用程式內訂座。',
      '五家餐厅推出双人晚餐套餐，HK$388 起，建议提前在应用内订座。',
    ),
  },
  {
    number: 111, mallIds: [5, 21, 34], picture: 'dining/amber-burger', categories: [33], days: [-25, 44],
    title: text('The second burger at half price', '第二個漢堡半價', '第二个汉堡半价'),
    detail: text(
      'Monday to Thursday at Amber Stack. Fries are on the house for members.',
      '星期一至四，琥珀漢堡適用。會員更可免費享用薯條。',
      '周一至周四，琥珀汉堡适用。会员还可免费享用薯条。',
    ),
  },
  {
    number: 112, mallIds: [21, 37], picture: 'dining/margherita', categories: [33], days: [-18, 63],
    title: text('Children eat free on Sundays', '星期日小朋友免費用餐', '周日儿童免费用餐'),
    detail: text(
      'One small pizza for each pizza that the grown-ups order at Forno Vetta.',
      '於維塔窯烤，成人每惠顧薄餅一個，小朋友即可免費享用小薄餅一個。',
      '在维塔窑烤，成人每点一个披萨，儿童即可免费享用小披萨一个。',
    ),
  },
  {
    number: 113, mallIds: [9, 17, 21], picture: 'dining/gelato-trio', categories: [34], days: [-7, 33],
    title: text('Three scoops for the price of two', '雪糕兩球價錢享三球', '两球的价格享三球冰淇淋'),
    detail: text(
      'With a cinema ticket of the same day at Fiocca Gelato.',
      '憑即日戲票於菲奧雪糕享用。',
      '凭当日电影票在菲奥冰淇淋享用。',
    ),
  },
  {
    number: 114, mallIds: [17, 34], picture: 'rewards/running-shoes', categories: [12], days: [-14, 70],
    title: text('HK$150 for your old running shoes', '舊跑鞋可抵 HK$150', '旧跑鞋可抵 HK$150'),
    detail: text(
      'Hand them in at Stride Harbour when you buy a new pair. They become floors of playgrounds.',
      '於海步運動購買新跑鞋時交回舊鞋，舊鞋會化身遊樂場地墊。',
      '在海步运动购买新跑鞋时交回旧鞋，旧鞋会变成游乐场地垫。',
    ),
  },
  {
    number: 115, mallIds: [2, 21, 26, 34], picture: 'rewards/headphones', categories: [17], days: [-4, 24],
    title: text('Try headphones at home for two weeks', '耳機在家試用兩星期', '耳机在家试用两周'),
    detail: text(
      'Take a pair from Voltane home, and bring it back if silence sounds better.',
      '於伏特尼電器選一副帶回家，不合心意即可退回。',
      '在伏特尼电器选一副带回家，不合心意即可退回。',
    ),
  },
  {
    number: 116, mallIds: [8, 37], picture: 'rewards/fig-candle', categories: [18], days: [-30, 90],
    title: text('Refill your candle', '蠟燭補充優惠', '蜡烛续装优惠'),
    detail: text(
      'Bring back an empty glass, and Tallow Lane fills it for 40% less.',
      '帶同空杯到燭巷補充蠟燭，可享六折。',
      '带空杯到烛巷续装蜡烛，可享六折。',
    ),
  },
  {
    number: 117, mallIds: [8, 23, 29, 37], picture: 'rewards/ceramic-workshop', categories: [18], days: [-9, 18],
    title: text('Almost perfect pots', '微瑕陶器', '微瑕陶器'),
    detail: text(
      'A bubble, a drip, a slight lean: Clay Assembly sells its seconds from HK$60.',
      '一個氣泡、一滴釉、微微傾側：聚陶微瑕作品 HK$60 起。',
      '一个气泡、一滴釉、微微倾斜：聚陶微瑕作品 HK$60 起。',
    ),
  },
  {
    number: 118, mallIds: [2, 9], picture: 'dining/basket-dim-sum', categories: [30], days: [-22, 52],
    title: text('Early dim sum, 20% off', '早市點心八折', '早市点心八折'),
    detail: text(
      'Be seated at Ninth Basket before eleven, Monday to Friday.',
      '星期一至五上午十一時前於九籠點心入座即可享用。',
      '周一至周五 11:00 前在九笼点心入座即可享用。',
    ),
  },
  {
    number: 119, mallIds: [9, 12, 31], picture: 'rewards/canvas-tote', categories: [18], days: [-11, 29],
    title: text('A canvas tote with your groceries', '購物送帆布袋', '购物送帆布袋'),
    detail: text(
      'For members who spend HK$300 at Harvest Hall. While stocks last.',
      '會員於豐收超市消費滿 HK$300 即可獲贈，送完即止。',
      '会员在丰收超市消费满 HK$300 即可获赠，送完为止。',
    ),
  },
  {
    number: 120, mallIds: [8, 9, 17, 34], picture: 'rewards/wooden-train', categories: [15], days: [-16, 40],
    title: text('A free carriage for every train', '購買小火車送車卡', '买小火车送车厢'),
    detail: text(
      'Buy a wooden engine at Tinker & Top and couple on a carriage of your choice.',
      '於陀螺玩具購買木製火車頭，即可任選車卡一節。',
      '在陀螺玩具购买木制火车头，即可任选车厢一节。',
    ),
  },
  {
    number: 121, mallIds: [21, 31], picture: 'dining/twin-broth-hot-pot', categories: [30], days: [-13, 47],
    title: text('Hot pot for four, three pay', '四人火鍋，三人價錢', '四人火锅，三人价格'),
    detail: text(
      'At Two Rivers after nine in the evening, soup and sauces included.',
      '晚上九時後於雙江火鍋享用，已包括湯底及醬料。',
      '21:00 后在双江火锅享用，已含锅底和蘸料。',
    ),
  },
  {
    number: 122, mallIds: [2, 29], picture: 'rewards/afternoon-tea', categories: [34], days: [-5, 55],
    title: text('Afternoon tea for two, HK$268', '二人下午茶 HK$268', '双人下午茶 HK$268'),
    detail: text(
      'Three tiers of small things at Maison Orle, Monday to Friday from half past two.',
      '星期一至五下午二時半起，於奧蕾茶室享用三層精緻茶點。',
      '周一至周五 14:30 起，在奥蕾茶室享用三层精致茶点。',
    ),
  },
  {
    number: 123, mallIds: [5, 8, 9, 17, 21, 23, 29, 34, 37], picture: 'rewards/parking-two-hours', categories: [], days: [-28, 75], isWebPage: true,
    title: text('Two hours of free parking after six', '晚上六時後免費泊車兩小時', '晚上六点后免费停车两小时'),
    detail: text(
      'Spend HK$200 in the mall after six and show the receipt at the customer care counter.',
      '晚上六時後於商場消費滿 HK$200，憑收據到顧客服務中心辦理。',
      '晚上六点后在商场消费满 HK$200，凭小票到顾客服务中心办理。',
    ),
  },
  {
    // This offer has ended, but the files still contain it.
    number: 124, mallIds: [2, 5, 8, 23, 34], picture: 'offers/dragon-boat', categories: [12], days: [-90, -60],
    title: text('Dragon Boat Days', '龍舟競渡', '龙舟竞渡'),
    detail: text(
      'Paddle on the rowing machines in the hall and win a place in the boat.',
      '於大堂划艇機上一較高下，贏取龍舟席位。',
      '在大厅的划船机上一较高下，赢取龙舟席位。',
    ),
  },
]

/**
 * Destructuring takes `number` and `mallIds` out of each row, so that the entries carry only the
 * fields of the exported type. The order is that of the rows, and within a row that of its malls:
 * number 110 gives 34110, 21110 and 23110. A row with an empty `mallIds` would give no entry, and
 * a mall listed twice would give two entries with the same id. The spread copies only the top
 * level, so the entries of one row share their texts and their arrays of categories, days and
 * pictures; changing one of these in place would change it for the other malls as well.
 */
export const mallOffers: readonly MallOffer[] = rows.flatMap(({ number, mallIds, ...offer }) =>
  mallIds.map(mallId => ({ ...offer, mallId, id: mallId * 1000 + number })),
)
