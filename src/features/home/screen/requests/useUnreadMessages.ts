import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect } from 'react'
import type { MemberId } from '@/core/member/memberReplies'
import { store, useAppSelector } from '@/core/state'
import { refreshUnreadCounts } from '@/features/inbox/refreshUnreadCounts'

/** Counts the unread messages, and again when somebody else is there or the last count has failed. */
export function useUnreadMessages(memberId: MemberId | undefined) {
  const vipPushRegistered = useAppSelector(state => state.inbox.vipPushRegistered)
  useEffect(() => void refreshUnreadCounts(), [memberId, vipPushRegistered])
  useFocusEffect(
    useCallback(() => {
      if (store.getState().inbox.error) void refreshUnreadCounts()
    }, []),
  )
}
