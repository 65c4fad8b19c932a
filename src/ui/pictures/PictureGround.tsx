import { ImageBackground, StyleSheet, type ImageBackgroundProps } from 'react-native'

/** A picture under whatever lies on it. Browsers would else draw it at its own height. */
export function PictureGround(props: Omit<ImageBackgroundProps, 'imageStyle'>) {
  return <ImageBackground {...props} imageStyle={styles.whole} />
}

const styles = StyleSheet.create({ whole: { width: '100%', height: '100%' } })
