import {
  Image,
  StyleSheet,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import { controlLabel } from '@/ui/controlLabels'
import { rewardImages } from '@/ui/rewardImages'
import { radii } from '@/ui/theme'
import { Touchable } from './Touchable'

type BookmarkButtonProps = {
  /** What the bookmark is for; read by screen readers. */
  name?: string
  isBookmarked: boolean
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  bookmarkOn?: ImageSourcePropType
  bookmarkOff?: ImageSourcePropType
}

/** For the lower right corner of a picture. The parent component keeps the state. */
export function BookmarkButton({
  name = '',
  isBookmarked,
  onPress,
  style,
  bookmarkOn = rewardImages.IMG_BOOKMARK_ON,
  bookmarkOff = rewardImages.IMG_BOOKMARK_OFF,
}: BookmarkButtonProps) {
  return (
    <Touchable
      label={`${controlLabel('bookmark')} ${name}`.trim()}
      aria-pressed={isBookmarked}
      aria-selected={isBookmarked}
      onPress={onPress}
      style={[styles.button, style]}
    >
      <Image
        source={isBookmarked ? bookmarkOn : bookmarkOff}
        resizeMode="contain"
        style={styles.picture}
      />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 10,
    bottom: 10,
    width: 30,
    height: 30,
    borderRadius: radii.round,
  },
  picture: { width: '100%', height: '100%' },
})
