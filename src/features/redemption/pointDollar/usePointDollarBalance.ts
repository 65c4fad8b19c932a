import { getTotalPointBalance } from '@/core/session/session'
import { useAppSelector } from '@/core/state'
import { useLastLoaded } from '@/core/useLastLoaded'

export type PointDollarBalance = {
  points: number
  pointDollars: number
  conversionRate: number
}

/** Null until it is loaded, or if it can't be. The old balance stays until a new one has arrived. */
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
