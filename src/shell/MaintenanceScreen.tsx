import { useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { EmptyView } from '@/ui/display/EmptyView'
import { Spinner } from '@/ui/display/Spinner'
import { colors } from '@/ui/theme'

declare module '@/core/navigation' {
  interface RouteParams {
    Maintenance: { imageUrl?: string } | undefined
  }
}

/** The operators' picture, which contains the notice itself, or without one the app's own text. */
export function MaintenanceScreen({ route }: ScreenProps<'Maintenance'>) {
  const imageUrl = route.params?.imageUrl
  const [ended, setEnded] = useState<{ url: string; isShown: boolean }>()
  const isWaiting = imageUrl !== ended?.url

  if (!imageUrl || (!isWaiting && !ended?.isShown)) {
    return (
      <View style={styles.screen}>
        <EmptyView image="hourglass" text={i18n.t('txt_share_not_available_anymore')} />
      </View>
    )
  }
  return (
    <View style={styles.screen}>
      {isWaiting && (
        <View style={[StyleSheet.absoluteFill, styles.waiting]}>
          <Spinner />
        </View>
      )}
      <Image
        source={{ uri: imageUrl }}
        resizeMode="contain"
        onLoad={() => setEnded({ url: imageUrl, isShown: true })}
        onError={() => setEnded({ url: imageUrl, isShown: false })}
        style={styles.picture}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  waiting: { alignItems: 'center', justifyContent: 'center' },
  picture: { flex: 1 },
})
