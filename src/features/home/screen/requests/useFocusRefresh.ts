import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { store } from '@/core/state'
import { refreshProfile } from '@/features/account/profile/refreshProfile'
import { zarvoJsonActions } from '@/features/home/switches/zarvoJsonActions'
import { requestMissing } from './feedRequests'

/** Brings up to date, whenever the page comes to the front, what may have changed meanwhile. */
export function useFocusRefresh() {
  useFocusEffect(
    useCallback(() => {
      store.dispatch(zarvoJsonActions.requestZarvoJson())
      requestMissing()
      const { memberProfile, verifyToken } = store.getState()
      // One that is missing is asked for already, and one whose token is on its way has just come.
      if (memberProfile.memberProfile && !verifyToken.isLoading) void refreshProfile()
    }, []),
  )
}
