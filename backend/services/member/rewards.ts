import dayjs from 'dayjs'
import { numberOf, textOf } from '../../core/bodies'
import type { Context } from '../../core/context'
import type { Call } from '../../core/languageRoutes'
import { refusals } from '../../core/replies'
import { toServiceDate } from '../../world/dates'
import { rewards, type Reward } from '../../world/rewards'
import { numberedNames, pickText, type ServiceLanguage } from '../../world/texts'
import type { MemberRoutes } from './routes'

/** The rewards that links and banners look up one by one. */
export function addRewards(routes: MemberRoutes, context: Context): void {
  const toRecord = (reward: Reward, { language, request }: Call) =>
    describe(reward, language, context.origin(request))

  routes.open('/reward/detail', call => {
    const reward = rewards.find(({ id }) => id === textOf(call.fields, 'rewardId'))
    const isAskedFor = reward?.type === textOf(call.fields, 'rewardType')
    return reward && isAskedFor ? { result: toRecord(reward, call) } : refusals.notFound
  })

  routes.open('/reward/flashdeallist', call => {
    const mallId = numberOf(call.fields, 'mallId') ?? 0
    const deals = rewards.filter(
      ({ isFlashDeal, mallIds }) => isFlashDeal && (mallId < 2 || mallIds.includes(mallId)),
    )
    return { flashDealList: deals.map(reward => toRecord(reward, call)) }
  })
}

const kinds = { G: 'gift', C: 'coupon', E: 'event' } as const

function describe(reward: Reward, language: ServiceLanguage, origin: string) {
  const { id, type, name, category, categoryId, mallIds, points, picture } = reward
  const kind = kinds[type]
  const isOneMall = mallIds.length === 1
  return {
    rewardType: type,
    rewardId: id,
    [`${kind}Id`]: id,
    [`${kind}CategoryId`]: categoryId,
    [`${kind}CategoryName`]: pickText(category, language),
    [`${kind}Name`]: pickText(name, language),
    ...numberedNames(name),
    type: 'B',
    status: 'A',
    image: `${origin}/pictures/${picture}.jpg?w=780`,
    description: '',
    tnc: '',
    redeemBonusPoints: [{ memberLevelId: 1, redeemBonusPointsBalance: points }],
    mallId: isOneMall ? mallIds[0] : 0,
    [type === 'G' ? 'reserveInMall' : 'enableInMall']: { mallId: mallIds },
    unlimitedInventory: true,
    startDate: toServiceDate(dayjs().subtract(20, 'day')),
    endDate: toServiceDate(dayjs().add(70, 'day').endOf('day')),
  }
}
