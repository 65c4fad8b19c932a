import type { ComponentProps } from 'react'
import { ImageBackground, StyleSheet, type ImageBackgroundProps } from 'react-native'
import { colors } from '@/ui/theme'

/** A picture as the background of other content. Browsers would otherwise draw it at its own height. */
export function PictureGround(props: Omit<ImageBackgroundProps, 'imageStyle'>) {
  return <ImageBackground {...props} imageStyle={styles.whole} />
}

/** For light words, which can be read before the picture comes. */
export const DarkPictureGround = ({ style, ...props }: ComponentProps<typeof PictureGround>) => (
  <PictureGround {...props} style={[styles.dark, style]} />
)

const styles = StyleSheet.create({
  whole: { width: '100%', height: '100%' },
  dark: { backgroundColor: colors.brown },
})
