import { text, type LangText } from './texts'

/** The topics of articles that members can choose, by id. */
export const topics: ReadonlyMap<number, LangText> = new Map([
  [1, text('Food & Drink', '飲食', '美食')],
  [2, text('Fashion', '時裝', '时装')],
  [3, text('Beauty', '美容', '美妆')],
  [4, text('Home & Plants', '家居及植物', '家居与植物')],
  [5, text('Family', '親子', '亲子')],
  [6, text('Travel', '旅遊', '旅行')],
  [7, text('Art & Design', '藝術及設計', '艺术与设计')],
  [8, text('Sport', '運動', '运动')],
])
