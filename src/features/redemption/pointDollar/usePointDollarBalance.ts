import { useState } from 'react'
import { getTotalPointBalance } from '@/core/session/session'
import { useAppSelector } from '@/core/state'

export type PointDollarBalance = {
  points: number
  pointDollars: number
  /** Point dollars for a point. */
  conversionRate: number
}

/**
 * What the member can pay with, as it was when it was first known: it stays as long as the page. Null
 * until then, and where a part of it could not be loaded.
 */
export function usePointDollarBalance() {
  const { memberProfile, isLoading } = useAppSelector(state => state.memberProfile)
  const { conversionRate, ...rate } = useAppSelector(state => state.pointDollarConversionRate)
  const [balance, setBalance] = useState<PointDollarBalance | null>(null)

  const profile = memberProfile?.content
  const isBalanceLoading = !balance && (isLoading || rate.isLoading)
  if (!balance && !isBalanceLoading && profile && conversionRate && conversionRate > 0) {
    const points = getTotalPointBalance(profile.bonusPointsBalance)
    setBalance({ points, pointDollars: Math.floor(points * conversionRate), conversionRate })
  }
  return { balance, isBalanceLoading }
}
