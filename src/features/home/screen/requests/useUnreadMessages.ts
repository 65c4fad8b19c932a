import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect } from 'react'
import type { MemberId } from '@/core/member/memberReplies'
import { getStorage } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { store, useAppSelector } from '@/core/state'
import { refreshUnreadCounts } from '@/features/inbox/refreshUnreadCounts'

/** Nobody has messages before their first login is complete. */
async function countMessages() {
  const isFirstLogin = await getStorage(storageKeys.IS_FIRST_LOGIN).catch(() => null)
  if (isFirstLogin === 'false') await refreshUnreadCounts()
}

/** Counts the unread messages, and again when somebody else is there or the last count has failed. */
export function useUnreadMessages(memberId: MemberId | undefined) {
  const vipPushRegistered = useAppSelector(state => state.inbox.vipPushRegistered)
  useEffect(() => void countMessages(), [memberId, vipPushRegistered])
  useFocusEffect(
    useCallback(() => {
      if (store.getState().inbox.error) void countMessages()
    }, []),
  )
}
