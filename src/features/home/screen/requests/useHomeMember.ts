import { useCallback, useEffect, useState } from 'react'
import { getTotalPointBalance } from '@/core/session/session'
import { useMayLoad } from '@/core/splash'
import { useAppSelector } from '@/core/state'
import { useLastLoaded } from '@/core/useLastLoaded'
import { checkLogin } from '@/features/home/checkLogin'

export type HomeMember = ReturnType<typeof useHomeMember>

/** Who is at the home page; while that loads anew, who was. */
export function useHomeMember() {
  const { memberProfile, isLoading, error } = useAppSelector(state => state.memberProfile)
  /** Undefined until the phone has told. */
  const [isLoggedIn, setIsLoggedIn] = useState<boolean>()
  const check = useCallback(() => void checkLogin().then(setIsLoggedIn), [])
  const mayLoad = useMayLoad()
  useEffect(() => {
    if (mayLoad) check()
  }, [mayLoad, check])

  const profile = useLastLoaded(memberProfile, isLoading || Boolean(error))
  const isMissing = profile === null && !isLoading
  return {
    profile,
    isLoggedIn,
    /** Undefined for a guest, and for a member whose profile has not come. */
    memberId: profile?.content.memberId,
    /** Nobody is taken for a guest whose profile is on its way, or could not be loaded. */
    isKnown: profile !== null || (isMissing && isLoggedIn === false),
    /** Somebody is logged in, and nothing tells who. */
    hasFailed: isMissing && isLoggedIn === true,
    retry: check,
    memberPoints: getTotalPointBalance(profile?.content.bonusPointsBalance),
  }
}
