import { Image, type ImageProps } from 'react-native'

export type PictureProps = Pick<ImageProps, 'source' | 'alt' | 'style'> & {
  resizeMode?: 'cover' | 'contain' | 'stretch'
  onError?: () => void
}

/** A picture that tells something. `alt` says it to those who don't see it. */
export function Picture(props: PictureProps) {
  // Browsers are given the name of a picture by this property alone.
  return <Image {...props} aria-label={props.alt} />
}
