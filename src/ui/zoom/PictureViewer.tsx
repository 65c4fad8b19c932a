import { useState } from 'react'
import { StyleSheet, View, type LayoutRectangle } from 'react-native'
import { controlLabel } from '@/ui/controlLabels'
import { IconButton } from '@/ui/display/Button'
import { useTopInset } from '@/ui/display/insets'
import { CoverWindow } from '@/ui/overlays/CoverWindow'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { usePictureProportion } from '@/ui/pictures/usePictureProportion'
import { colors } from '@/ui/theme'
import { ZoomView } from './ZoomView'

type PictureViewerProps = {
  /** The picture's address. */
  picture?: string | null
  /** What a screen reader calls it. */
  label?: string
  maxZoom?: number
  onClose: () => void
}

/** One picture on the whole screen, to be zoomed and moved. It is open for as long as it is drawn. */
export function PictureViewer({ picture, label, maxZoom = 4, onClose }: PictureViewerProps) {
  const [screen, setScreen] = useState<LayoutRectangle>()
  const proportion = usePictureProportion(picture)
  const top = useTopInset() + 8
  return (
    <CoverWindow label={label} onBack={onClose}>
      <View style={styles.screen} onLayout={event => setScreen(event.nativeEvent.layout)}>
        {screen && (
          // The bounds of another picture, or of a turned phone, are others.
          <ZoomView
            key={`${proportion} ${screen.width} ${screen.height}`}
            minZoom={1}
            maxZoom={maxZoom}
            style={styles.frame}
          >
            <RemotePicture
              uri={picture}
              resizeMode="contain"
              style={[styles.picture, fitInto(screen, proportion)]}
            />
          </ZoomView>
        )}
        <IconButton
          icon="close"
          label={controlLabel('close')}
          color={colors.surface}
          onPress={onClose}
          style={[styles.close, { top }]}
        />
      </View>
    </CoverWindow>
  )
}

/** As wide as the screen; one that is too tall for that keeps a little clear of the edges. */
function fitInto({ width, height }: LayoutRectangle, proportion = height / width) {
  const excess = (proportion * width) / height
  const shownWidth = excess < 1 ? width : width / (excess + 0.1)
  return { width: shownWidth, height: shownWidth * proportion }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000000' },
  frame: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { backgroundColor: 'transparent' },
  close: { position: 'absolute', right: 16, backgroundColor: 'rgba(45, 41, 38, 0.8)' },
})
