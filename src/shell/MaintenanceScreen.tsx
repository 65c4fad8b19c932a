import { Image, StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/core/navigation'

declare module '@/core/navigation' {
  interface RouteParams {
    Maintenance: { imageUrl?: string } | undefined
  }
}

/** The operators' picture, which says in itself what is going on. */
export function MaintenanceScreen({ route }: ScreenProps<'Maintenance'>) {
  const imageUrl = route.params?.imageUrl
  return (
    <View style={styles.screen}>
      {imageUrl ? (
        <Image source={{ uri: imageUrl }} resizeMode="contain" style={styles.picture} />
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#FFFFFF' },
  picture: { flex: 1 },
})
