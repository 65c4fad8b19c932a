import dayjs from 'dayjs'
import type { Context } from '../../core/context'
import type { Call } from '../../core/languageRoutes'
import { memberEvents } from '../../world/memberEvents'
import { rewards, type Reward } from '../../world/rewards'
import { pickText } from '../../world/texts'
import { toMemberEventRow } from './memberEventRows'
import type { MemberRoutes } from './routes'

/** The older catalogue. It answers without the usual envelope, and under names of its own. */
export function addCatalogue(routes: MemberRoutes, context: Context): void {
  routes.file('/reward/allmall/v2', call => {
    const ids: unknown = call.fields.rewardIds
    const isWholeList = !Array.isArray(ids) || ids.length === 0
    const found = rewards.filter(
      ({ id }) => isWholeList || ids.some(wanted => wanted === id || wanted === Number(id)),
    )
    const rewardList = found.map(reward => {
      const event = reward.type === 'E' && memberEvents.find(({ id }) => String(id) === reward.id)
      return event ? toMemberEventRow(event, call, context) : describe(reward, call, context)
    })
    return { status: 'S000', message: [''], start_num: 1, totalpages: 1, rewardList }
  })
}

const stockOf = (mallIds: number[]) =>
  mallIds.map(mallId => ({ mallId, stockLevel: 40, reservedStockLevel: 6 }))

function describe(reward: Reward, { language, request }: Call, context: Context) {
  const { id, type, name, category, categoryId, mallIds, points, picture } = reward
  const isOneMall = mallIds.length === 1
  const text = type === 'G' ? 'gift' : 'coupon'
  return {
    rewardId: id,
    rewardName: pickText(name, language),
    [`${text}Description`]: '',
    [`${text}Tnc`]: '',
    image: `${context.origin(request)}/pictures/${picture}.jpg?w=780`,
    mallId: isOneMall ? mallIds[0] : 0,
    reserveInMall: { mallId: mallIds },
    inventory: stockOf(mallIds),
    inventoryMode: mallIds.length > 0 ? 'M' : 'S',
    unlimitedInventory: mallIds.length === 0,
    redeemBonusPoints: [{ memberLevelId: 1, redeemBonusPointsBalance: points }],
    type: 'B',
    validTill: dayjs().add(70, 'day').format('YYYY-MM-DD'),
    rewardCategoryId: categoryId,
    rewardCategoryName: pickText(category, language),
    status: 'A',
  }
}
