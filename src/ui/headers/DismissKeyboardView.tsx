import type { ReactElement } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'

/** Hides the on-screen keyboard at a tap that no control inside takes. */
export function DismissKeyboardView({ children }: { children: ReactElement }) {
  return (
    <View
      style={styles.view}
      onStartShouldSetResponder={() => true}
      onResponderRelease={() => Keyboard.dismiss()}
    >
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ view: { flex: 1 } })
