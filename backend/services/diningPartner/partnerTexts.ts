import { text, type LangText } from '../../world/texts'

/** The partner gives a text in three fields, such as "nameEn", "nameZht" and "nameZhs". */
export const toPartnerTexts = (stem: string, { en, tc, sc }: LangText) => ({
  [`${stem}En`]: en,
  [`${stem}Zht`]: tc,
  [`${stem}Zhs`]: sc,
})

const wishes = [
  text('Any', '沒有要求', '无要求'),
  text('Window Seat', '窗邊座位', '靠窗座位'),
  text('Sofa', '梳化座位', '沙发座位'),
]

/** What guests may wish for their table. */
export const preferences = wishes.map((wish, pId) => ({ pId, ...toPartnerTexts('title', wish) }))
