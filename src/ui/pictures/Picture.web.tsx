import { Image, StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureProps } from './Picture'

/**
 * Lists bring many pictures into view while they scroll. The library's own component measures each of
 * them, and draws it anew as it loads, which takes longer than all else in a row.
 */
export function Picture({ source, alt, resizeMode = 'cover', style, onError }: PictureProps) {
  const uri = typeof source === 'object' && 'uri' in source ? source.uri : undefined
  if (!uri) return <Image {...{ source, alt, resizeMode, style, onError }} aria-label={alt} />
  const ground = { backgroundImage: `url(${JSON.stringify(uri)})` } as ViewStyle
  return (
    <View style={[styles.picture, style, sizes[resizeMode], ground]}>
      {/* Notices a failure, and tells what the picture shows where that matters. */}
      <img src={uri} alt={alt ?? ''} onError={onError} style={alt ? unseen : absent} />
    </View>
  )
}

const absent = { display: 'none' } as const
const unseen = { position: 'absolute', width: '100%', height: '100%', opacity: 0 } as const

const createSize = (backgroundSize: string) => ({ backgroundSize }) as ViewStyle

const sizes = StyleSheet.create({
  cover: createSize('cover'),
  contain: createSize('contain'),
  stretch: createSize('100% 100%'),
})

const styles = StyleSheet.create({
  picture: { backgroundPosition: 'center', backgroundRepeat: 'no-repeat' } as ViewStyle,
})
