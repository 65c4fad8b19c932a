import type { ReactNode } from 'react'
import { StyleSheet, View, type ImageSourcePropType } from 'react-native'
import { useScreenWidth } from '@/core/screen'
import { RemotePicture } from './RemotePicture'
import { usePictureProportion } from './usePictureProportion'

type AutoHeightImageProps = {
  /** The picture's address; without it the default picture is shown. */
  imagePath?: string | null
  initialWidth?: number
  initialHeight?: number
  defaultImage?: ImageSourcePropType
  defaultImageWidth?: number
  defaultImageHeight?: number
  children?: ReactNode
}

/** Height divided by width, for a picture whose own shape is not known yet. */
const USUAL_PROPORTION = 2 / 3

/** As wide as the screen, with the height that its shape needs. */
export function AutoHeightImage({
  imagePath,
  initialWidth,
  initialHeight,
  defaultImage,
  defaultImageWidth = 360,
  defaultImageHeight = 360,
  children,
}: AutoHeightImageProps) {
  const screenWidth = useScreenWidth()
  const width = initialWidth ?? screenWidth
  const proportion = usePictureProportion(imagePath)

  function getHeight() {
    if (!imagePath) return (defaultImageHeight * width) / defaultImageWidth
    if (proportion !== undefined) return proportion * width
    return initialHeight ?? USUAL_PROPORTION * width
  }

  return (
    <View style={{ width, height: Math.round(getHeight()) }}>
      <RemotePicture
        uri={imagePath}
        defaultPicture={defaultImage}
        resizeMode="contain"
        style={styles.picture}
      />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  picture: { width: '100%', height: '100%' },
})
