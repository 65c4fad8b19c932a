import { useEffect, useEffectEvent, useState } from 'react'
import { answered } from '@/core/runWorkers'
import { useMayLoad } from '@/core/splash'
import { store, useAppSelector } from '@/core/state'
import { actionCreators } from '@/features/home/articles/advertorialActions'

/** Requested at each visit and each choice of a mall, until there are some. Null while that is unknown. */
export function useStories() {
  const stories = useAppSelector(state => state.advertorial.advertorialState.advertorialPayload)
  const selectedMall = useAppSelector(state => state.details.selectedMall)
  const { zarvoJson, error } = useAppSelector(state => state.zarvoPointsConversion)
  const [isAnswered, setIsAnswered] = useState(false)
  const hasSwitches = zarvoJson !== null
  const mayLoad = useMayLoad()

  const load = useEffectEvent(async () => {
    if (stories) return
    const { fetchAdvertorialActon, fetchQVAdvertorialAction } = actionCreators
    const isOlderFeed = zarvoJson?.rollback_advertorial
    const request = isOlderFeed ? fetchAdvertorialActon() : fetchQVAdvertorialAction()
    await answered(store.dispatch(request))
  })
  useEffect(() => {
    if (hasSwitches && mayLoad) void load().then(() => setIsAnswered(true))
  }, [hasSwitches, mayLoad, selectedMall])

  const hasNone = isAnswered || (!hasSwitches && error !== null)
  return stories ?? (hasNone ? [] : null)
}
