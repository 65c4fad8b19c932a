import { useEffect, useState } from 'react'
import { getTotalPointBalance } from '@/core/session/session'
import { useAppSelector } from '@/core/state'
import { useLastLoaded } from '@/core/useLastLoaded'
import { checkLogin } from '@/features/home/checkLogin'

export type HomeMember = ReturnType<typeof useHomeMember>

/** Who is at the home page; while that loads anew, who was. */
export function useHomeMember() {
  const { memberProfile, isLoading } = useAppSelector(state => state.memberProfile)
  const [isChecked, setIsChecked] = useState(false)
  useEffect(() => void checkLogin().finally(() => setIsChecked(true)), [])

  const profile = useLastLoaded(memberProfile, isLoading)
  return {
    profile,
    /** Undefined for a guest. */
    memberId: profile?.content?.memberId,
    /** Nobody is taken for a guest whose profile is on its way. */
    isKnown: profile !== null || (isChecked && !isLoading),
    memberPoints: getTotalPointBalance(profile?.content?.bonusPointsBalance),
  }
}
