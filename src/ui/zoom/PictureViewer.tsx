import { StyleSheet, View } from 'react-native'
import { CloseButton } from '@/ui/display/Button'
import { useTopInset } from '@/ui/display/insets'
import { CoverWindow } from '@/ui/overlays/CoverWindow'
import { LightStatusBar } from '@/ui/overlays/LightStatusBar'
import { colors } from '@/ui/theme'
import { ZoomPicture } from './ZoomPicture'

type PictureViewerProps = {
  picture?: string | null
  /** What a screen reader calls it. */
  label?: string
  maxZoom?: number
  onClose: () => void
}

/** A picture on the full screen, which can be zoomed and moved. It is open while it is rendered. */
export function PictureViewer({ picture, label, maxZoom, onClose }: PictureViewerProps) {
  const top = useTopInset() + 8
  return (
    <>
      <LightStatusBar />
      <CoverWindow label={label} onBack={onClose}>
        <View style={styles.screen}>
          <ZoomPicture picture={picture} maxZoom={maxZoom} />
          <CloseButton color={colors.surface} onPress={onClose} style={[styles.close, { top }]} />
        </View>
      </CoverWindow>
    </>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000000' },
  close: { position: 'absolute', right: 16, backgroundColor: 'rgba(45, 41, 38, 0.8)' },
})
