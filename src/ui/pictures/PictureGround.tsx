import { ImageBackground, StyleSheet, type ImageBackgroundProps } from 'react-native'

/** A picture as the background of other content. Browsers would otherwise draw it at its own height. */
export function PictureGround(props: Omit<ImageBackgroundProps, 'imageStyle'>) {
  return <ImageBackground {...props} imageStyle={styles.whole} />
}

const styles = StyleSheet.create({ whole: { width: '100%', height: '100%' } })
