import { getTotalPointBalance } from '@/core/session/session'
import { useAppSelector } from '@/core/state'
import { useLastLoaded } from '@/core/useLastLoaded'

export type PointDollarBalance = {
  points: number
  pointDollars: number
  /** Point dollars for a point. */
  conversionRate: number
}

/**
 * What the member can pay with. Once it is known it stays until there is something newer: the points of
 * the last payment may go a moment later. Null until then, and where a part of it could not be loaded.
 */
export function usePointDollarBalance() {
  const profile = useAppSelector(state => state.memberProfile)
  const rate = useAppSelector(state => state.pointDollarConversionRate)
  const isMissing = profile.isLoading || !profile.memberProfile?.content || !rate.conversionRate
  const member = useLastLoaded(profile.memberProfile, isMissing)?.content
  const conversionRate = useLastLoaded(rate.conversionRate, isMissing)

  let balance: PointDollarBalance | null = null
  if (member && conversionRate && conversionRate > 0) {
    const points = getTotalPointBalance(member.bonusPointsBalance)
    balance = { points, pointDollars: Math.floor(points * conversionRate), conversionRate }
  }
  return { balance, isBalanceLoading: !balance && (profile.isLoading || rate.isLoading) }
}
