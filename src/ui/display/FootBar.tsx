import { type ReactNode, useContext } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { colors, footShadow } from '@/ui/theme'
import { FootCover, useFootInset } from './useFootInset'

type FootBarProps = {
  style?: StyleProp<ViewStyle>
  /** Usually the screen's one `Button`. */
  children: ReactNode
}

/** Stays at the bottom while the page scrolls: `<ScreenContainer foot={<FootBar>…</FootBar>}>`. */
export function FootBar({ style, children }: FootBarProps) {
  const inset = useFootInset()
  // Above the disc of the tab bar.
  const room = useContext(FootCover) === 'tabBar' ? 40 : 12
  return <View style={[styles.bar, style, { paddingBottom: room + inset }]}>{children}</View>
}

const styles = StyleSheet.create({
  bar: {
    gap: 12,
    paddingHorizontal: 16,
    paddingTop: 12,
    backgroundColor: colors.surface,
    boxShadow: footShadow,
  },
})
