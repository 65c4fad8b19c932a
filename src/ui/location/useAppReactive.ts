import { useEffect, useEffectEvent } from 'react'
import { AppState } from 'react-native'

export function useAppReactive(onReactive: () => void) {
  const react = useEffectEvent(onReactive)
  useEffect(() => {
    let isActive = AppState.currentState === 'active'
    const subscription = AppState.addEventListener('change', state => {
      const wasActive = isActive
      isActive = state === 'active'
      if (isActive && !wasActive) react()
    })
    return () => subscription.remove()
  }, [])
}
