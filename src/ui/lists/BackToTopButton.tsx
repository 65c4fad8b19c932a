import { Image, StyleSheet } from 'react-native'
import { controlLabel } from '@/ui/controlLabels'
import { Touchable } from '@/ui/display/Touchable'
import { useFootInset } from '@/ui/display/useFootInset'
import { rewardImages } from '@/ui/rewardImages'
import { radii } from '@/ui/theme'

/** Floats over a long list, whose first row it brings back. */
export function BackToTopButton({ onPress }: { onPress: () => void }) {
  const bottom = useFootInset() + 30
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
