import { Image, StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/core/navigation'
import { LightStatusBar } from '@/ui/overlays/LightStatusBar'
import { ClosingBar } from '@/ui/results/ClosingBar'
import { type CapturingRoute, handBack } from './captureParams'

declare module '@/core/navigation' {
  interface RouteParams {
    ImagePreview: { uri: string; backToRoute?: CapturingRoute }
  }
}

export function ImagePreviewScreen(preview: ScreenProps<'ImagePreview'>) {
  return (
    <View style={styles.screen}>
      <LightStatusBar />
      <Image
        source={{ uri: preview.route.params.uri }}
        resizeMode="contain"
        style={styles.picture}
      />
      <ClosingBar onPress={() => handBack(preview)} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000000' },
  picture: { flex: 1 },
})
