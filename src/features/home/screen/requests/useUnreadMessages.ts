import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect } from 'react'
import { store, useAppSelector } from '@/core/state'
import { refreshUnreadCounts } from '@/features/inbox/refreshUnreadCounts'
import type { HomeMember } from './useHomeMember'

/** Counts again when the user changes or the last count has failed. A first login is finished before that. */
export function useUnreadMessages({ memberId, isLoggedIn }: HomeMember) {
  const isLoggingIn = useAppSelector(
    ({ loginInfo }) => loginInfo.isFirstLoginLoading || loginInfo.firstLogin === true,
  )
  const mayCount = isLoggedIn !== undefined && !isLoggingIn
  const vipPushRegistered = useAppSelector(state => state.inbox.vipPushRegistered)
  useEffect(() => {
    if (mayCount) void refreshUnreadCounts()
  }, [mayCount, memberId, vipPushRegistered])
  useFocusEffect(
    useCallback(() => {
      if (store.getState().inbox.error) void refreshUnreadCounts()
    }, []),
  )
}
