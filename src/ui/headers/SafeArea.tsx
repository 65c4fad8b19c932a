import { useContext, type ReactNode } from 'react'
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native'
import { SafeAreaView, type SafeAreaViewProps } from 'react-native-safe-area-context'
import { isSafeAreaViewNotSupported } from '@/core/screen'
import { FootCover } from '@/ui/display/useFootInset'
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

/** The white ground of a screen, which ends above the system's own bar, but goes on under the tab bar. */
export function ScreenContainer({ children, foot }: ScreenContainerProps) {
  const cover = useContext(FootCover)
  if (!foot && cover === 'systemBar') {
    return (
      <SafeArea style={styles.screen}>
        <FootCover value="nothing">{children}</FootCover>
      </SafeArea>
    )
  }
  return (
    <SafeArea edges={['top', 'left', 'right']} style={styles.screen}>
      {foot ? (
        <KeyboardAvoidingView behavior="padding" style={styles.whole}>
          <View style={styles.whole}>
            <FootCover value="nothing">{children}</FootCover>
          </View>
          {foot}
        </KeyboardAvoidingView>
      ) : (
        children
      )}
    </SafeArea>
  )
}

const styles = StyleSheet.create({
  underStatusBar: { paddingTop: 15 },
  screen: { flex: 1, backgroundColor: colors.surface },
  whole: { flex: 1 },
})
