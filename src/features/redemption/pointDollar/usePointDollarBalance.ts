import { getTotalPointBalance } from '@/core/session/session'
import { useAppSelector } from '@/core/state'
import { useLastLoaded } from '@/core/useLastLoaded'

export type PointDollarBalance = {
  points: number
  pointDollars: number
  /** The value of a point in point dollars. */
  conversionRate: number
}

/**
 * The amount that the member can pay. The old balance stays until a new one is loaded, so after a payment it
 * may change a moment later. Null before it is loaded, and if a part of it can't be.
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
