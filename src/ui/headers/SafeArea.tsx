import { useContext, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { SafeAreaView, type SafeAreaViewProps } from 'react-native-safe-area-context'
import { isSafeAreaViewNotSupported } from '@/core/screen'
import { FootCover, useFootInset } from '@/ui/display/useFootInset'
import { useKeyboardHeight } from '@/ui/display/useKeyboardHeight'
import { colors } from '@/ui/theme'
import { HeaderCornerScope } from './HeaderCorner'

/** Keeps its content clear of notches and system bars. */
export function SafeArea({ style, ...rest }: SafeAreaViewProps) {
  if (isSafeAreaViewNotSupported) return <View {...rest} style={[styles.underStatusBar, style]} />
  return <SafeAreaView {...rest} style={style} />
}

type ScreenContainerProps = {
  children?: ReactNode
  /** A `FootBar`, `FormFoot` or the like: it stays below the children, or above the keyboard. */
  foot?: ReactNode
}

/** Ends above the system's own bar, but continues behind the tab bar. Also makes room for the keyboard. */
export function ScreenContainer({ children, foot }: ScreenContainerProps) {
  const cover = useContext(FootCover)
  const footInset = useFootInset()
  const keyboardHeight = useKeyboardHeight()
  const isOverBar = !foot && cover === 'systemBar'
  const paddingBottom = keyboardHeight + (isOverBar ? footInset : 0)
  const content = <FootCover value={foot || isOverBar ? 'nothing' : cover}>{children}</FootCover>
  return (
    <SafeArea edges={['top', 'left', 'right']} style={[styles.screen, { paddingBottom }]}>
      <HeaderCornerScope>
        {foot ? <View style={styles.whole}>{content}</View> : content}
      </HeaderCornerScope>
      {foot}
    </SafeArea>
  )
}

const styles = StyleSheet.create({
  underStatusBar: { paddingTop: 15 },
  screen: { flex: 1, backgroundColor: colors.surface },
  whole: { flex: 1 },
})
