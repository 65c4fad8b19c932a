/*
 * Holds a fixed list of sample offers, each with its texts in three languages and the shops where
 * it is valid. It is plain data without lookups or dates, so whoever reads it does the filtering
 * by mall or id. The entries deliberately differ in shape: several shops, two shops in one mall, a
 * shop without a unit, no shop at all, and no picture. Code that shows offers has to cope with
 * each of these. The list is readonly, but that protects the array and not the fields of its
 * entries.
 */
import { text, type LangText } from './texts'

/** An offer of one of the programme's partner merchants. */
export type MerchantOffer = {
  /**
   * Unique in this list. The brand is no substitute for it as a key, since it names the merchant
   * and not the offer.
   */
  id: number
  /** Used for the names of the merchant's pictures. */
  brand: string
  /**
   * A short headline that may leave out conditions: offer 910 promises free delivery here, while
   * the minimum of HK$250 stands only in the detail.
   */
  title: LangText
  /**
   * The full wording of the offer, including how to claim it where that matters, such as showing
   * the member code for offer 903.
   */
  detail: LangText
  /**
   * Required, so an offer without conditions refers to noTerms instead of leaving the field out.
   */
  terms: LangText
  /** One entry for each shop; empty for a merchant who only delivers. */
  shops: { mallId: number; unit?: string }[]
  /** There is no picture except the merchant's logo. */
  hasNoPicture?: true
}

/**
 * One object shared by the offers 901, 905 and 908. A change of the wording reaches all three, so
 * an offer that needs other conditions should get its own text. The arguments are English,
 * traditional Chinese and simplified Chinese, in this order, as in the other texts here.
 */
const regularPrices = text(
  'For goods at regular prices. Not to be used with other offers.',
  '只適用於正價貨品，不可與其他優惠同時使用。',
  '仅适用于正价商品，不可与其他优惠同时使用。',
)
/**
 * Shared by the offers 903, 906, 909 and 910. It keeps the shape of a real text, so a reader can
 * pick a language without first checking whether terms exist.
 */
const noTerms = text('', '', '')

// prettier-ignore
export const merchantOffers: readonly MerchantOffer[] = [
  {
    id: 901, brand: 'bellarose', shops: [{ mallId: 2, unit: '102' }, { mallId: 5, unit: '105' }], terms: regularPrices,
    title: text('10% off leather bags', '皮具九折', '皮具九折'),
    detail: text(
      'Members of The Vantor save 10% on all leather bags.',
      'The Vantor 會員購買皮具可享九折。',
      'The Vantor 会员购买皮具可享九折。',
    ),
  },
  {
    id: 902, brand: 'hearth-and-linden', shops: [{ mallId: 23, unit: 'G10 & G11' }, { mallId: 23, unit: 'G12' }],
    title: text('A linen napkin with every tablecloth', '買檯布送亞麻餐巾', '买桌布送亚麻餐巾'),
    detail: text(
      'Buy a tablecloth and choose a napkin in a matching colour, with our compliments.',
      '購買檯布一張，即可挑選同色系餐巾一條，費用全免。',
      '购买桌布一张，即可挑选同色系餐巾一条，免费赠送。',
    ),
    terms: text('While stocks last.', '數量有限，送完即止。', '数量有限，送完为止。'),
  },
  {
    id: 903, brand: 'kumori-noodle-bar', shops: [{ mallId: 5, unit: '312' }, { mallId: 29, unit: 'G15' }, { mallId: 34, unit: 'G24' }],
    title: text('A soft egg in every bowl', '拉麵免費加溏心蛋', '拉面免费加溏心蛋'),
    detail: text(
      'Members get a soft egg in every bowl of ramen, free of charge. Show your member code when you order.',
      '會員惠顧任何拉麵，即免費加溏心蛋一隻。落單時請出示會員二維碼。',
      '会员点任意拉面，即免费加溏心蛋一个。点单时请出示会员二维码。',
    ),
    terms: noTerms,
  },
  {
    id: 904, brand: 'meridian-hour', shops: [{ mallId: 2, unit: '101' }, { mallId: 5, unit: '213' }],
    title: text('A free battery each year', '每年免費更換電池', '每年免费更换电池'),
    detail: text(
      'A new battery each year, free of charge, for every watch that was bought here.',
      '凡於本店購買的腕錶，每年免費更換電池一次。',
      '凡在本店购买的腕表，每年免费更换电池一次。',
    ),
    terms: text('Mechanical watches get a check instead.', '機械腕錶可改為免費檢查。', '机械腕表可改为免费检查。'),
  },
  {
    id: 905, brand: 'stride-harbour', shops: [{ mallId: 5, unit: '110' }, { mallId: 17, unit: 'G02' }, { mallId: 34, unit: 'G01' }],
    title: text('15% off running shoes', '跑鞋八五折', '跑鞋八五折'),
    detail: text(
      'Members save 15% on all running shoes. Have your step measured, then choose.',
      '會員購買跑鞋可享八五折。先量度步姿，再選合適跑鞋。',
      '会员购买跑鞋可享八五折。先测步态，再选合适的跑鞋。',
    ),
    terms: regularPrices,
  },
  {
    id: 906, brand: 'paper-lantern-books', shops: [{ mallId: 5, unit: '212' }, { mallId: 12, unit: 'G18' }, { mallId: 17, unit: 'G18' }],
    title: text('Every tenth book is free', '每買九本書送一本', '每买九本书送一本'),
    detail: text(
      'Buy nine books, and the tenth is free. The shop counts for you; the free one may cost as much as the cheapest of the nine.',
      '每買九本書即送一本，由書店為您累計。免費書籍價格以九本中最低者為限。',
      '每买九本书即送一本，由书店为您累计。免费图书价格以九本中最低者为限。',
    ),
    terms: noTerms,
  },
  {
    // The number of the shop is missing.
    id: 907, brand: 'emberline', shops: [{ mallId: 2 }],
    title: text('A glass of wine with your steak', '享用扒餐送餐酒一杯', '享用牛排送葡萄酒一杯'),
    detail: text(
      'Order a steak for dinner, and a glass of wine comes with it, for up to six guests.',
      '晚市惠顧扒餐，即送餐酒一杯，每枱最多六位享用。',
      '晚餐点牛排，即送葡萄酒一杯，每桌最多六位享用。',
    ),
    terms: text('For guests aged 18 or above.', '適用於18歲或以上人士。', '适用于 18 岁及以上人士。'),
  },
  {
    id: 908, brand: 'clearwell-optics', shops: [{ mallId: 5, unit: '214' }, { mallId: 8, unit: 'G05' }, { mallId: 17, unit: 'G06' }],
    title: text('Free eye test and HK$200 off glasses', '免費驗眼，配鏡減 HK$200', '免费验光，配镜减 HK$200'),
    detail: text(
      'Your eyes are tested free of charge in twenty minutes, without an appointment, and new glasses cost HK$200 less.',
      '免費驗眼只需二十分鐘，毋須預約；配眼鏡更可減 HK$200。',
      '免费验光只需二十分钟，无需预约；配眼镜还可减 HK$200。',
    ),
    terms: regularPrices,
  },
  {
    id: 909, brand: 'inkwell-lane', shops: [{ mallId: 8, unit: 'G18' }], hasNoPicture: true,
    title: text('Your name on any notebook', '筆記簿免費燙印姓名', '笔记本免费烫印姓名'),
    detail: text(
      'Buy any notebook, and we print your name on it for free, in gold or silver.',
      '購買任何筆記簿，即免費燙印姓名，可選燙金或燙銀。',
      '购买任意笔记本，即免费烫印姓名，可选烫金或烫银。',
    ),
    terms: noTerms,
  },
  {
    id: 910, brand: 'jade-kettle', shops: [],
    title: text('Free delivery of tea', '茶葉免費送貨', '茶叶免费送货'),
    detail: text(
      'We bring your tea free of charge, to every address in town, when you order by phone from HK$250.',
      '電話訂購茶葉滿 HK$250，全港免費送貨。',
      '电话订购茶叶满 HK$250，全港免费送货。',
    ),
    terms: noTerms,
  },
]
