import type { ReactNode } from 'react'
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native'
import { SafeAreaView, type SafeAreaViewProps } from 'react-native-safe-area-context'
import { isSafeAreaViewNotSupported } from '@/core/screen'
import { colors } from '@/ui/theme'

/** Keeps its content clear of notches and system bars. */
export function SafeArea({ style, ...rest }: SafeAreaViewProps) {
  if (isSafeAreaViewNotSupported) return <View {...rest} style={[styles.underStatusBar, style]} />
  return <SafeAreaView {...rest} style={style} />
}

type ScreenContainerProps = {
  children?: ReactNode
  /** A `FootBar`, `FormFoot` or the like: it stays under the children, or on the keyboard. */
  foot?: ReactNode
}

/** The white ground of a screen. */
export function ScreenContainer({ children, foot }: ScreenContainerProps) {
  if (!foot) return <SafeArea style={styles.screen}>{children}</SafeArea>
  return (
    <SafeArea edges={['top', 'left', 'right']} style={styles.screen}>
      <KeyboardAvoidingView behavior="padding" style={styles.aboveKeyboard}>
        <View style={styles.content}>{children}</View>
        {foot}
      </KeyboardAvoidingView>
    </SafeArea>
  )
}

const styles = StyleSheet.create({
  underStatusBar: { paddingTop: 15 },
  screen: { flex: 1, backgroundColor: colors.surface },
  aboveKeyboard: { flex: 1 },
  content: { flex: 1 },
})
