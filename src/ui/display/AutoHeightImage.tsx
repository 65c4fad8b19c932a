import { useEffect, useState, type ReactNode } from 'react'
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native'
import { useScreenWidth } from '@/core/screen'
import { commonImages } from '@/ui/images'

type AutoHeightImageProps = {
  /** The picture's address; without one the default picture stands in. */
  imagePath?: string | null
  initialWidth?: number
  initialHeight?: number
  defaultImage?: ImageSourcePropType
  defaultImageWidth?: number
  defaultImageHeight?: number
  children?: ReactNode
}

/** As wide as the screen, as high as the picture asks for. */
export function AutoHeightImage({
  imagePath,
  initialWidth,
  initialHeight,
  defaultImage = commonImages.IMG_DEFAULT_IMG,
  defaultImageWidth = 360,
  defaultImageHeight = 360,
  children,
}: AutoHeightImageProps) {
  const screenWidth = useScreenWidth()
  const width = initialWidth ?? screenWidth
  /** Height by width, as soon as it is known. */
  const [proportion, setProportion] = useState<number>()
  useEffect(() => {
    if (!imagePath) return
    let isShown = true
    const fit = (pictureWidth: number, pictureHeight: number) => {
      if (isShown && pictureWidth > 0) setProportion(pictureHeight / pictureWidth)
    }
    // A picture whose size cannot be had leaves the height as it is.
    Image.getSize(imagePath, fit, () => undefined)
    return () => {
      isShown = false
    }
  }, [imagePath])

  function getHeight() {
    if (!imagePath) return (defaultImageHeight * width) / defaultImageWidth
    return proportion === undefined ? (initialHeight ?? screenWidth) : proportion * width
  }

  return (
    <View style={{ width, height: Math.round(getHeight()) }}>
      <Image
        source={imagePath ? { uri: imagePath } : defaultImage}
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
