import { useState } from 'react'
import { Animated, Image, StyleSheet, View } from 'react-native'
import { fadeDuration, useNativeDriver } from '@/ui/display/motion'
import type { PictureProps } from './Picture'

/** The addresses of pictures that were shown before. They appear at once. */
const shown = new Set<string>()

/** Fades in a picture that has to be loaded, as Android does by itself. */
export function Picture(props: PictureProps) {
  const { source, alt } = props
  const uri = typeof source === 'object' && 'uri' in source ? source.uri : undefined
  if (!uri) return <Image {...props} aria-label={alt} />
  return <ComingPicture key={uri} {...props} uri={uri} />
}

function ComingPicture({ uri, style, ...picture }: PictureProps & { uri: string }) {
  const [isThere] = useState(() => shown.has(uri))
  const [opacity] = useState(() => new Animated.Value(isThere ? 1 : 0))
  const show = () => {
    shown.add(uri)
    if (isThere) return
    Animated.timing(opacity, { toValue: 1, duration: fadeDuration, useNativeDriver }).start()
  }
  return (
    <View style={[style, styles.frame]}>
      <Animated.Image
        {...picture}
        aria-label={picture.alt}
        onLoad={show}
        style={[styles.picture, { opacity }]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
})
