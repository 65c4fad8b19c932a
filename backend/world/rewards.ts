import type { LangText } from './texts'

export type Reward = {
  /** Gifts begin with "GG", coupons with "CC", events with neither. */
  id: string
  type: 'G' | 'C' | 'E'
  categoryId: string
  category: LangText
  /** A picture of `rewards/` or `events/`. */
  picture: string
  name: LangText
  points: number
  /** The malls that hand it out; none for all that take part. */
  mallIds: number[]
  isFlashDeal?: true
}

const gifts: LangText = { en: 'Gifts', tc: '禮品', sc: '礼品' }
const dining: LangText = { en: 'Dining', tc: '餐飲', sc: '餐饮' }
const shopping: LangText = { en: 'Shopping', tc: '購物', sc: '购物' }
const events: LangText = { en: 'Workshops', tc: '工作坊', sc: '工作坊' }

export const rewards: readonly Reward[] = [
  {
    id: 'GG1001',
    type: 'G',
    categoryId: '2001',
    category: gifts,
    picture: 'rewards/seasonal-bouquet',
    name: {
      en: 'Seasonal Bouquet, Wrapped by Hand',
      tc: '時令花束，花藝師包裝',
      sc: '时令花束，花艺师包装',
    },
    points: 1200,
    mallIds: [5, 23],
  },
  {
    id: 'GG1002',
    type: 'G',
    categoryId: '2001',
    category: gifts,
    picture: 'rewards/headphones',
    name: { en: 'Wireless Headphones', tc: '無線耳機', sc: '无线耳机' },
    points: 9800,
    mallIds: [34],
    isFlashDeal: true,
  },
  {
    id: 'CC2001',
    type: 'C',
    categoryId: '3001',
    category: dining,
    picture: 'rewards/dining-coupon',
    name: { en: 'HK$100 Dining Coupon', tc: 'HK$100 餐飲券', sc: 'HK$100 餐饮券' },
    points: 1000,
    mallIds: [],
  },
  {
    id: 'CC2002',
    type: 'C',
    categoryId: '3002',
    category: shopping,
    picture: 'rewards/shopping-coupon',
    name: { en: 'HK$50 Shopping Coupon', tc: 'HK$50 購物券', sc: 'HK$50 购物券' },
    points: 500,
    mallIds: [],
  },
  {
    // Categories that end in 1101 are not shown when a link leads to them.
    id: 'CC2003',
    type: 'C',
    categoryId: '31101',
    category: shopping,
    picture: 'rewards/gift-card',
    name: { en: 'HK$200 Gift Card', tc: 'HK$200 禮品卡', sc: 'HK$200 礼品卡' },
    points: 2000,
    mallIds: [2],
  },
  {
    id: '3001',
    type: 'E',
    categoryId: '4001',
    category: events,
    picture: 'rewards/ceramic-workshop',
    name: { en: 'Potter’s Wheel Workshop', tc: '拉坯陶藝班', sc: '拉坯陶艺班' },
    points: 600,
    mallIds: [37],
  },
]
