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

/** As wide as the screen, as high as the picture asks for. Its inputs count once, when it is made. */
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
  const [width] = useState(initialWidth ?? screenWidth)
  const [source] = useState(imagePath ? { uri: imagePath } : defaultImage)
  const [height, setHeight] = useState(
    imagePath
      ? (initialHeight ?? screenWidth)
      : Math.round((defaultImageHeight * width) / defaultImageWidth),
  )

  const [address] = useState(imagePath)
  useEffect(() => {
    if (!address) return
    let isShown = true
    const fit = (pictureWidth: number, pictureHeight: number) => {
      if (isShown && pictureWidth > 0) setHeight(Math.round((pictureHeight * width) / pictureWidth))
    }
    // A picture whose size cannot be had keeps the height it started with.
    Image.getSize(address, fit, () => undefined)
    return () => {
      isShown = false
    }
  }, [address, width])

  return (
    <View style={{ width, height }}>
      <Image source={source} resizeMode="contain" style={styles.picture} />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  picture: { width: '100%', height: '100%' },
})
