import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { BackHandler, Platform } from 'react-native'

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
