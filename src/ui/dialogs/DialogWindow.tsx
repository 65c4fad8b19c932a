import type { ReactNode } from 'react'
import { Modal, Platform } from 'react-native'

export type DialogWindowProps = {
  isOpen: boolean
  /** What a screen reader calls the dialog. */
  label?: string
  /** The Escape key of a keyboard. */
  onEscape: () => void
  /** Stays until the window has faded. */
  children: ReactNode
}

/** Lies above everything else and takes every touch. */
export function DialogWindow({ isOpen, label, onEscape, children }: DialogWindowProps) {
  return (
    <Modal
      visible={isOpen}
      transparent
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      // Android's back key ends here, too, and is no answer.
      onRequestClose={Platform.OS === 'web' ? onEscape : undefined}
      aria-label={label}
    >
      {children}
    </Modal>
  )
}
