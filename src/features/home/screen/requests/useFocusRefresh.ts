import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { store } from '@/core/state'
import { refreshProfile } from '@/features/account/profile/refreshProfile'
import { zarvoJsonActions } from '@/features/home/switches/zarvoJsonActions'

/** Brings up to date, whenever the page comes to the front, what may have changed meanwhile. */
export function useFocusRefresh() {
  useFocusEffect(
    useCallback(() => {
      store.dispatch(zarvoJsonActions.requestZarvoJson())
      // Without it the profile has just been asked for, or is about to be.
      if (store.getState().verifyToken.verifyToken) void refreshProfile()
    }, []),
  )
}
