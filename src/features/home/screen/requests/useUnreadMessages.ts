import { useEffect } from 'react'
import { useMayLoad } from '@/core/splash'
import { useAppSelector } from '@/core/state'
import { refreshUnreadCounts } from '@/features/inbox/refreshUnreadCounts'
import type { HomeMember } from './useHomeMember'

/** Counts in each visit, and when the user changes. A first login is finished before that. */
export function useUnreadMessages({ memberId, isLoggedIn }: HomeMember) {
  const isLoggingIn = useAppSelector(
    ({ loginInfo }) => loginInfo.isFirstLoginLoading || loginInfo.firstLogin === true,
  )
  const mayLoad = useMayLoad()
  const mayCount = mayLoad && isLoggedIn !== undefined && !isLoggingIn
  const vipPushRegistered = useAppSelector(state => state.inbox.vipPushRegistered)
  useEffect(() => {
    if (mayCount) void refreshUnreadCounts()
  }, [mayCount, memberId, vipPushRegistered])
}
