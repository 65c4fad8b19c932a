import { Image, type ImageProps } from 'react-native'

export type PictureProps = Pick<ImageProps, 'source' | 'alt' | 'style'> & {
  resizeMode?: 'cover' | 'contain' | 'stretch'
  onError?: () => void
}

/** A picture with a meaning, which `alt` tells those who can't see it. */
export function Picture(props: PictureProps) {
  // Browsers take the name of a picture only from this property.
  return <Image {...props} aria-label={props.alt} />
}
