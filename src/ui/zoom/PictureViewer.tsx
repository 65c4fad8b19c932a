import { useEffect, useState } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { controlLabel } from '@/ui/controlLabels'
import { IconButton } from '@/ui/display/Button'
import { useTopInset } from '@/ui/display/insets'
import { CoverWindow } from '@/ui/overlays/CoverWindow'
import { LightStatusBar } from '@/ui/overlays/LightStatusBar'
import { colors } from '@/ui/theme'
import { ZoomPicture } from './ZoomPicture'

type PictureViewerProps = {
  /** The picture's address. */
  picture?: string | null
  /** What a screen reader calls it. */
  label?: string
  maxZoom?: number
  onClose: () => void
}

/** One picture on the whole screen, to be zoomed and moved. It is open for as long as it is drawn. */
export function PictureViewer({ picture, label, maxZoom, onClose }: PictureViewerProps) {
  const top = useTopInset() + 8
  // As it opens, an Android window takes over the colour that the status bar has by then, and keeps it.
  const [isBarLight, setIsBarLight] = useState(Platform.OS !== 'android')
  useEffect(() => {
    if (isBarLight) return
    const timer = setTimeout(() => setIsBarLight(true), 50)
    return () => clearTimeout(timer)
  }, [isBarLight])

  return (
    <>
      <LightStatusBar />
      {isBarLight && (
        <CoverWindow label={label} onBack={onClose}>
          <View style={styles.screen}>
            <ZoomPicture picture={picture} maxZoom={maxZoom} />
            <IconButton
              icon="close"
              label={controlLabel('close')}
              color={colors.surface}
              onPress={onClose}
              style={[styles.close, { top }]}
            />
          </View>
        </CoverWindow>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000000' },
  close: { position: 'absolute', right: 16, backgroundColor: 'rgba(45, 41, 38, 0.8)' },
})
