import { text, type LangText } from './texts'

/** Only categories with a parent contain rewards. */
type RewardCategory = {
  id: number
  parentId: number | null
  name: LangText
  /** Set if a mall has its own ids for its coupons. */
  ofMall?: { mallId: number; id: number; parentId: number | null }
}

// prettier-ignore
export const rewardCategories: readonly RewardCategory[] = [
  // Two malls have ids that are the same when joined with the mall's: 2 and 310, 23 and 10.
  { id: 1000, parentId: null, name: text('Dining', '餐飲', '餐饮'), ofMall: { mallId: 2, id: 310, parentId: null } },
  { id: 1001, parentId: 1000, name: text('Restaurants', '餐廳', '餐厅'), ofMall: { mallId: 2, id: 311, parentId: 310 } },
  { id: 1002, parentId: 1000, name: text('Cafés & Desserts', '咖啡及甜品', '咖啡甜品') },
  { id: 2000, parentId: null, name: text('Shopping', '購物', '购物'), ofMall: { mallId: 23, id: 10, parentId: null } },
  { id: 2001, parentId: 2000, name: text('Fashion & Beauty', '時裝及美容', '时装美妆'), ofMall: { mallId: 23, id: 11, parentId: 10 } },
  { id: 2002, parentId: 2000, name: text('Home & Flowers', '家居及花藝', '家居花艺') },
  { id: 2003, parentId: 2000, name: text('Electronics & Toys', '電子產品及玩具', '数码玩具') },
  { id: 2004, parentId: 2000, name: text('Shopping Coupons', '購物券', '购物券') },
  // Links don't open rewards of categories that end in 1101.
  { id: 31101, parentId: 2000, name: text('Gift Cards', '禮品卡', '礼品卡') },
  { id: 3000, parentId: null, name: text('Leisure', '消閒', '休闲') },
  { id: 3001, parentId: 3000, name: text('Hotels & Spa', '酒店及水療', '酒店水疗') },
  { id: 3002, parentId: 3000, name: text('Films & Workshops', '電影及工作坊', '电影与工作坊') },
  { id: 3003, parentId: 3000, name: text('Parking', '泊車', '停车') },
]

/** The category of all events. */
export const EVENT_CATEGORY = 3002

export function findRewardCategory(id: number): RewardCategory {
  return rewardCategories.find(category => category.id === id)!
}

/** The groups of rewards on the home page. Their ids also count as categories. */
type FeatureCategory = {
  id: number
  name: LangText
  picture: string
  rewardIds: string[]
  /**
   * Set if only members with this membership see the group; they also get all rewards of these categories.
   */
  membership?: number
  categoryIds?: number[]
}

// prettier-ignore
export const featureCategories: readonly FeatureCategory[] = [
  {
    id: 41, picture: 'afternoon-tea', rewardIds: ['CC2004', 'CC2005', 'CC2001', 'GG1012', '3008'],
    name: text('A Table for Two', '二人餐桌', '双人餐桌'),
  },
  {
    id: 42, picture: 'ceramic-workshop',
    rewardIds: ['GG1001', 'GG1006', 'GG1005', 'GG1008', 'GG1009', 'GG1012', '3001', '3002'],
    name: text('Made by Hand', '手作時光', '手作时光'),
  },
  {
    id: 43, picture: 'hotel-night', rewardIds: ['CC2011'], membership: 3, categoryIds: [3001],
    name: text('Harbour Stays', '海港住宿', '海港住宿'),
  },
]
