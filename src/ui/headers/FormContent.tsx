import type { ReactNode, Ref } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { colors } from '@/ui/theme'

type FormContentProps = { children: ReactNode; ref?: Ref<ScrollView> }

/** The fields of a form between its header and its foot. A tap beside them puts the keyboard away. */
export function FormContent({ children, ref }: FormContentProps) {
  return (
    <ScrollView
      ref={ref}
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      style={styles.ground}
      contentContainerStyle={styles.fields}
    >
      {children}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  ground: { backgroundColor: colors.ground },
  fields: { gap: 24, padding: 24 },
})
