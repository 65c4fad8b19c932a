import type { CSSProperties } from 'react'
import { Image, type ImageStyle, StyleSheet, View } from 'react-native'
import { fadeDuration } from '@/ui/display/motion'
import type { PictureProps } from './Picture'

/** The addresses of the pictures that have been shown: these are there at once. */
const shown = new Set<string>()

/**
 * Lists bring many pictures into view while they scroll. The library's own component measures each of
 * them, and draws it anew as it loads, which takes longer than all else in a row. Here the browser alone
 * lets a picture appear over its ground.
 */
export function Picture({ source, alt, resizeMode = 'cover', style, onError }: PictureProps) {
  if (typeof source !== 'object' || !('uri' in source) || !source.uri) {
    return <Image {...{ source, alt, resizeMode, style, onError }} aria-label={alt} />
  }
  const { uri, width, height } = source
  const isOwn = width !== undefined
  const place = isOwn ? placeOwn({ width, height }, StyleSheet.flatten(style)) : style
  return (
    <View style={place}>
      <img
        key={uri}
        src={uri}
        alt={alt ?? ''}
        onLoad={({ currentTarget }) => {
          shown.add(uri)
          currentTarget.style.opacity = '1'
        }}
        onError={onError}
        style={isOwn || shown.has(uri) ? looks[resizeMode].there : looks[resizeMode].coming}
      />
    </View>
  )
}

/** The app's own pictures bring their measures, which give way to those of the style, and to its shape. */
const placeOwn = ({ width, height }: ImageStyle, style: ImageStyle = {}): ImageStyle =>
  style.aspectRatio ? { width, ...style } : { width, height, ...style }

function createLook(objectFit: CSSProperties['objectFit']) {
  const there: CSSProperties = {
    position: 'absolute',
    inset: 0,
    width: '100%',
    height: '100%',
    borderRadius: 'inherit',
    objectFit,
    // A long press would offer to save the picture, and a mouse would drag it away.
    pointerEvents: 'none',
  }
  const coming = { ...there, opacity: 0, transition: `opacity ${fadeDuration}ms` }
  return { there, coming }
}

const looks = {
  cover: createLook('cover'),
  contain: createLook('contain'),
  stretch: createLook('fill'),
}
