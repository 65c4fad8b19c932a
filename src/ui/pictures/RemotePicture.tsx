import { useState } from 'react'
import { StyleSheet, type ImageSourcePropType } from 'react-native'
import { commonImages } from '@/ui/images'
import { colors } from '@/ui/theme'
import { Picture, type PictureProps } from './Picture'

type RemotePictureProps = Omit<PictureProps, 'source' | 'onError'> & {
  /** The picture's address; the default picture stands in for one that is missing or can't be loaded. */
  uri?: string | null
  defaultPicture?: ImageSourcePropType
}

export function RemotePicture({
  uri,
  defaultPicture = commonImages.IMG_DEFAULT_IMG,
  style,
  ...rest
}: RemotePictureProps) {
  const [failedUri, setFailedUri] = useState<string>()
  const isThere = Boolean(uri) && uri !== failedUri
  return (
    <Picture
      {...rest}
      source={isThere ? { uri: uri! } : defaultPicture}
      onError={() => setFailedUri(uri!)}
      style={[styles.ground, style]}
    />
  )
}

const styles = StyleSheet.create({
  ground: {
    // What the default picture is drawn on, also while the other one is on its way.
    backgroundColor: colors.tint,
    // The default picture's own, which would break a place of another shape.
    width: undefined,
    height: undefined,
  },
})
