import { useEffect, useState } from 'react'
import { getTotalPointBalance } from '@/core/session/session'
import { useAppSelector } from '@/core/state'
import { useLastLoaded } from '@/core/useLastLoaded'
import { checkLogin } from '@/features/home/checkLogin'

export type HomeMember = ReturnType<typeof useHomeMember>

/** Who is at the home page, and what they have; while it loads anew, what they had. */
export function useHomeMember() {
  const { memberProfile, isLoading } = useAppSelector(state => state.memberProfile)
  const rate = useAppSelector(state => state.pointDollarConversionRate)
  const [isChecked, setIsChecked] = useState(false)
  useEffect(() => void checkLogin().finally(() => setIsChecked(true)), [])

  const profile = useLastLoaded(memberProfile, isLoading)
  const conversionRate = useLastLoaded(rate.conversionRate, rate.isLoading) ?? 0
  const memberPoints = getTotalPointBalance(profile?.content?.bonusPointsBalance)
  return {
    profile,
    /** Undefined for a guest. */
    memberId: profile?.content?.memberId,
    /** Nobody is taken for a guest whose profile is on its way. */
    isKnown: profile !== null || (isChecked && !isLoading),
    memberPoints,
    pointDollars: Math.floor(memberPoints * conversionRate),
  }
}
