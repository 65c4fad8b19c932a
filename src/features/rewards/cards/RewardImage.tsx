import { StyleSheet, type ImageStyle, type StyleProp } from 'react-native'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { radii } from '@/ui/theme'

type RewardImageProps = {
  /** The picture's address; the default picture stands in for a missing one. */
  image?: string | null
  /** By default a square over the full width. */
  sizeStyle?: StyleProp<ImageStyle>
}

/** The picture of a reward or a brand outside of a card. The kit's cards have their own pictures. */
export function RewardImage({ image, sizeStyle = styles.square }: RewardImageProps) {
  return <RemotePicture uri={image} style={[styles.picture, sizeStyle]} />
}

const styles = StyleSheet.create({
  picture: { borderRadius: radii.picture },
  square: { width: '100%', aspectRatio: 1 },
})
