import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { SafeAreaView, type SafeAreaViewProps } from 'react-native-safe-area-context'
import { isSafeAreaViewNotSupported } from '@/core/screen'
import { colors } from '@/ui/theme'

/** Keeps its content clear of notches and system bars. */
export function SafeArea({ style, ...rest }: SafeAreaViewProps) {
  if (isSafeAreaViewNotSupported) return <View {...rest} style={[styles.underStatusBar, style]} />
  return <SafeAreaView {...rest} style={style} />
}

/** The white ground of a screen. */
export function ScreenContainer({ children }: { children?: ReactNode }) {
  return <SafeArea style={styles.screen}>{children}</SafeArea>
}

const styles = StyleSheet.create({
  underStatusBar: { paddingTop: 15 },
  screen: { flex: 1, backgroundColor: colors.surface },
})
