import { useState } from 'react'
import { type ImageSourcePropType, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { PhotoPanel } from '@/features/receipts/upload/PhotoPanels'
import { Icon } from '@/ui/display/Icon'
import { Spinner } from '@/ui/display/Spinner'
import { ActionSheet } from '@/ui/overlays/ActionSheet'
import { colors, radii } from '@/ui/theme'

type ReceiptImageThumbnailProps = {
  caption: string
  photo: string | null
  /** Shown until there is a photo. */
  sample: ImageSourcePropType
  isUploading: boolean
  onEnlarge: (uri: string) => void
  onPickFrom: (source: 'gallery' | 'camera') => void
}

export function ReceiptImageThumbnail({
  isUploading,
  onPickFrom,
  ...panel
}: ReceiptImageThumbnailProps) {
  const [isAsking, setIsAsking] = useState(false)
  return (
    <>
      <PhotoPanel {...panel} onPress={() => setIsAsking(true)}>
        {panel.photo && isUploading && (
          <View style={styles.uploading}>
            <Spinner />
          </View>
        )}
        <View style={styles.camera}>
          <Icon name="camera" size={24} />
        </View>
      </PhotoPanel>
      <ActionSheet
        isOpen={isAsking}
        labels={[i18n.t('txt_photo_library'), i18n.t('txt_camera')]}
        onClose={() => setIsAsking(false)}
        onChoose={index => onPickFrom(index === 0 ? 'gallery' : 'camera')}
      />
    </>
  )
}

const styles = StyleSheet.create({
  uploading: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  camera: {
    position: 'absolute',
    right: 8,
    bottom: 8,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.round,
    backgroundColor: colors.iconFill,
  },
})
