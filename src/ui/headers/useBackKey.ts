import { useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { BackHandler, Platform } from 'react-native'
import { backButton } from '@/platform/backButton'

/** A screen's own handler is called before that of the frame inside it, because it is added later. */
export function useBackKey(onBack: () => void) {
  const navigation = useNavigation()
  const goBack = useEffectEvent(onBack)
  useEffect(() => {
    // Browsers have no such key, and log an error if a handler is added.
    if (Platform.OS === 'web') return
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      if (!navigation.isFocused()) return false
      goBack()
      return true
    })
    return () => subscription.remove()
  }, [navigation])
}

/** For what covers a part of its screen: the browser's back button closes it instead of the screen. */
export function useBackFromCover(onBack: () => void) {
  useBackKey(onBack)
  const isInFront = useIsFocused()
  const goBack = useEffectEvent(onBack)
  useEffect(() => (isInFront ? backButton.lend(() => goBack()) : undefined), [isInFront])
}
