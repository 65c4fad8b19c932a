import { useEffect, useEffectEvent, type ReactNode } from 'react'
import { Modal, Platform, StyleSheet, View } from 'react-native'
import { backButton } from '@/platform/backButton'
import { useIsInFront } from './useIsInFront'

export type CoverWindowProps = {
  /** False while it leaves: what is still to be seen answers to no finger and no key any more. */
  isOpen?: boolean
  /** What a screen reader calls the window. */
  label?: string
  /** The back key and the browser's back button; without it they do nothing. */
  onBack?: () => void
  /** The Escape key of a keyboard; as a rule the same. */
  onEscape?: () => void
  children: ReactNode
}

/**
 * Lies over everything that was there before it, other such windows included, for as long as it is
 * drawn. It takes every touch, and the keyboard finds nothing under it. A page that a link or a message
 * opens over its own screen is seen all the same: the window makes way until that has closed.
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

  // Android reports its back key here, a browser the Escape key.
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
