import { Image, type ImageProps } from 'react-native'

/** A picture that tells something. `alt` says it to those who don't see it. */
export function Picture(props: Omit<ImageProps, 'aria-label'>) {
  // Browsers are given the name of a picture by this property alone.
  return <Image {...props} aria-label={props.alt} />
}
