import { useEffect, useEffectEvent, type ReactNode } from 'react'
import { Modal, Platform, StyleSheet, View } from 'react-native'
import { backButton } from '@/platform/backButton'
import { useIsInFront } from './useIsInFront'

export type CoverWindowProps = {
  /** False while it fades out: it is still visible, but ignores taps and keys. */
  isOpen?: boolean
  /** What a screen reader calls the window. */
  label?: string
  /** Called for the back key and the browser's back button; without it they do nothing. */
  onBack?: () => void
  /** Called for the Escape key, and for an iPhone's gesture that is like it; usually the same. */
  onEscape?: () => void
  children: ReactNode
}

/**
 * Covers everything that was there before, and catches all taps and keys. If a link or a message opens
 * another page, the window disappears until that page is closed.
 */
export function CoverWindow({
  isOpen = true,
  label,
  onBack,
  onEscape = onBack,
  children,
}: CoverWindowProps) {
  const isInFront = useIsInFront()
  const isInUse = isOpen && isInFront
  const goBack = useEffectEvent(() => onBack?.())
  useEffect(() => (isInUse ? backButton.lend(() => goBack()) : undefined), [isInUse])
  if (!isInFront) return null

  // `onRequestClose` reports the back key on Android, and the Escape key in browsers.
  const leave = Platform.OS === 'web' ? onEscape : onBack
  return (
    <Modal
      visible
      transparent
      animationType="none"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={isOpen ? leave : undefined}
      aria-label={label}
    >
      <View style={styles.window} pointerEvents={isOpen ? 'auto' : 'box-only'}>
        {children}
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({ window: { flex: 1 } })
