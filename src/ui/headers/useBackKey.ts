import { useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { BackHandler, Platform } from 'react-native'
import { backButton } from '@/platform/backButton'

/**
 * Answers the Android back key, and nobody else does, while the screen is the one on top. Listeners
 * that a screen adds itself come later than those of the frame inside it, so they are asked first.
 */
export function useBackKey(onBack: () => void) {
  const navigation = useNavigation()
  const goBack = useEffectEvent(onBack)
  useEffect(() => {
    // Browsers have no such key, and complain when asked for it.
    if (Platform.OS === 'web') return
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      if (!navigation.isFocused()) return false
      goBack()
      return true
    })
    return () => subscription.remove()
  }, [navigation])
}

/** For what lies over a part of its screen: a browser's back button closes it, too, and not the screen. */
export function useBackFromCover(onBack: () => void) {
  useBackKey(onBack)
  const isInFront = useIsFocused()
  const goBack = useEffectEvent(onBack)
  useEffect(() => (isInFront ? backButton.lend(() => goBack()) : undefined), [isInFront])
}
