import { useEffect } from 'react'
import { store, useAppSelector } from '@/core/state'
import { actionCreators } from '@/features/home/articles/advertorialActions'

/** The stories of the feed that the remote switches name, asked for until there are some. */
export function useStories() {
  const stories = useAppSelector(state => state.advertorial.advertorialState.advertorialPayload)
  const selectedMall = useAppSelector(state => state.details.selectedMall)
  const hasSwitches = useAppSelector(state => state.zarvoPointsConversion.zarvoJson !== null)
  useEffect(() => {
    const { advertorial, zarvoPointsConversion } = store.getState()
    if (!hasSwitches || advertorial.advertorialState.advertorialPayload) return
    const isOlderFeed = zarvoPointsConversion.zarvoJson?.rollback_advertorial
    const { fetchAdvertorialActon, fetchQVAdvertorialAction } = actionCreators
    store.dispatch(isOlderFeed ? fetchAdvertorialActon() : fetchQVAdvertorialAction())
  }, [hasSwitches, selectedMall])
  return stories
}
