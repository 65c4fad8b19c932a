import { useEffect, useState } from 'react'
import { type Animated, Image, StyleSheet } from 'react-native'
import { controlLabel } from '@/ui/controlLabels'
import { Touchable } from '@/ui/display/Touchable'
import { useFootInset } from '@/ui/display/useFootInset'
import { rewardImages } from '@/ui/rewardImages'
import { radii } from '@/ui/theme'

type BackToTopButtonProps = {
  /** How far the list is scrolled. */
  offset: Animated.Value
  onPress: () => void
}

/** Floats over a list as soon as its first row is out of sight, and scrolls back to it. */
export function BackToTopButton({ offset, onPress }: BackToTopButtonProps) {
  const bottom = useFootInset() + 30
  const [isScrolled, setIsScrolled] = useState(false)
  useEffect(() => {
    const listener = offset.addListener(({ value }) => setIsScrolled(value > 0))
    return () => offset.removeListener(listener)
  }, [offset])
  if (!isScrolled) return null
  return (
    <Touchable
      label={controlLabel('backToTop')}
      onPress={onPress}
      style={[styles.button, { bottom }]}
    >
      <Image source={rewardImages.IMG_BACK_TO_TOP} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  button: { position: 'absolute', right: 16, borderRadius: radii.round },
})
