import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { colors, radii } from '@/ui/theme'
import { AppText } from './AppText'
import { Spinner } from './Spinner'

type LoadingOverlayProps = { isVisible: boolean; text?: string }

/** Covers the screen that holds it, and takes every touch, while something has to finish first. */
export function LoadingOverlay({ isVisible, text = i18n.t('txt_loading') }: LoadingOverlayProps) {
  if (!isVisible) return null
  return (
    <View style={styles.veil} aria-live="polite" aria-busy>
      <View style={styles.tile}>
        <Spinner size={34} color="#E3CFAB" />
        <AppText look="body" style={styles.text}>
          {text}
        </AppText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  veil: {
    position: 'absolute',
    inset: 0,
    zIndex: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(45, 41, 38, 0.5)',
  },
  tile: {
    minWidth: 116,
    maxWidth: '80%',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 20,
    paddingVertical: 22,
    borderRadius: radii.card,
    backgroundColor: 'rgba(45, 41, 38, 0.94)',
  },
  text: { color: colors.surface, textAlign: 'center' },
})
