import { numberOf } from '../../core/bodies'
import type { Context } from '../../core/context'
import { findMall } from '../../world/malls'
import type { PointMovement } from '../../world/points'
import { pickText, type ServiceLanguage } from '../../world/texts'
import type { MemberRoutes } from './routes'

/** Corrections and expiries have a reason; all others have the name of an offer or reward. */
const actionsWithReason = ['S', 'A', 'E']

export function addPointHistory(routes: MemberRoutes, context: Context): void {
  routes.signed('/member/bonuspointhistory', ({ fields, language, member, request }) => {
    const own = context.world.movements.filter(({ memberId }) => memberId === member.memberId)
    const count = numberOf(fields, 'numberOfLastRecord') ?? 100
    const origin = context.origin(request)
    return {
      memberBonusTransactionList: own.slice(0, count).map((movement, index) => ({
        // Counted from the oldest, so that the ids don't change when a new one is added.
        bonusPointsTransactionId: own.length - index,
        ...describe(movement, language, origin),
      })),
    }
  })
}

function describe(movement: PointMovement, language: ServiceLanguage, origin: string) {
  const { action, points, date, mallId } = movement
  const mall = findMall(mallId)
  const title = movement.title ? pickText(movement.title, language) : ''
  const hasReason = actionsWithReason.includes(action)
  return {
    action,
    points,
    createDate: date,
    mallId,
    mallLogoUrl: mall ? `${origin}/pictures/malls/${mall.key}-logo.png?w=200` : '',
    adjustReasonName: hasReason ? title : '',
    matchedRulesJson: { extraOffer: title && !hasReason ? [{ objectName: title }] : [] },
  }
}
