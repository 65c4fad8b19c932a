import type { ReactElement } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'

/** Closes the on-screen keyboard after a tap beside the controls inside. */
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
