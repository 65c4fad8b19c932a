import { useEffect, useState, type ReactNode } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { fadeDuration, useNativeDriver } from '@/ui/display/motion'
import { CoverWindow } from '@/ui/overlays/CoverWindow'

type DialogWindowProps = {
  isOpen: boolean
  /** What a screen reader calls the dialog. */
  label?: string
  /** The Escape key of a keyboard. */
  onEscape: () => void
  /** The back key, which by default does nothing. */
  onBack?: () => void
  /** Shown until the window has faded out. */
  children: ReactNode
}

export function DialogWindow({ isOpen, label, onEscape, onBack, children }: DialogWindowProps) {
  // A dialog that is open from the start follows a loading veil: if it faded in, the page would flicker.
  const [opacity] = useState(() => new Animated.Value(isOpen ? 1 : 0))
  useEffect(() => {
    const toValue = isOpen ? 1 : 0
    const fading = Animated.timing(opacity, { toValue, duration: fadeDuration, useNativeDriver })
    fading.start()
    return () => fading.stop()
  }, [isOpen, opacity])

  if (!children) return null
  return (
    <CoverWindow isOpen={isOpen} label={label} onEscape={onEscape} onBack={onBack}>
      <Animated.View style={[styles.window, { opacity }]}>{children}</Animated.View>
    </CoverWindow>
  )
}

const styles = StyleSheet.create({ window: { flex: 1 } })
