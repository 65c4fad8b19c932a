import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'
import { useAppSelector } from '@/core/state'
import { requestFeed } from './feedRequests'

/** Loads the page once for each choice of a mall, here or on another screen. */
export function useFeedLoading() {
  const isFocused = useIsFocused()
  const selectedMall = useAppSelector(state => state.details.selectedMall)
  const loadedMall = useRef<number>(undefined)

  const comeToFront = useEffectEvent(() => {
    if (loadedMall.current === selectedMall) return
    loadedMall.current = selectedMall
    requestFeed(selectedMall)
  })
  useEffect(() => {
    if (isFocused) comeToFront()
  }, [isFocused, selectedMall])
}
