import type { ReactNode } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { Button } from '@/ui/display/Button'
import { Spinner } from '@/ui/display/Spinner'
import { colors, radii } from '@/ui/theme'
import { CoverWindow } from './CoverWindow'
import { useIsInFront } from './useIsInFront'

type LoadingVeilProps = { isVisible: boolean; text?: string; children?: ReactNode }

type LoadingOverlayProps = LoadingVeilProps & {
  /** What the back key and a button do, where one may leave before the end. */
  onBack?: () => void
}

/**
 * Locks the whole app while something has to finish first, a payment for one: no finger, key or back
 * button reaches anything, the tab bar and the header included. It waits while another screen is in
 * front of its own.
 */
export function LoadingOverlay({ isVisible, text, onBack }: LoadingOverlayProps) {
  const isInFront = useIsInFront()
  if (!isVisible || !isInFront) return null
  return (
    <CoverWindow onBack={onBack}>
      <LoadingVeil isVisible text={text}>
        {onBack && <Button isInRow label={i18n.t('txt_cancel')} onPress={onBack} />}
      </LoadingVeil>
    </CoverWindow>
  )
}

/** Covers the view that holds it, and leaves what is beside that within reach. */
export function LoadingVeil({
  isVisible,
  text = i18n.t('txt_loading'),
  children,
}: LoadingVeilProps) {
  if (!isVisible) return null
  return (
    <View style={styles.veil}>
      <View style={styles.tile} aria-live="polite" aria-busy>
        <Spinner size={34} color="#E3CFAB" />
        <AppText look="body" style={styles.text}>
          {text}
        </AppText>
      </View>
      {children}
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
    gap: 16,
    backgroundColor: 'rgba(45, 41, 38, 0.5)',
    // The second of two quick taps lands here, and browsers would have it mark the word.
    userSelect: 'none',
  } as ViewStyle,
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
