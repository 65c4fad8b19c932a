import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { colors, footShadow } from '@/ui/theme'
import { DISC_RISE, useFootInset } from './useFootInset'

type FootBarProps = {
  style?: StyleProp<ViewStyle>
  /** Usually the screen's one `Button`. */
  children: ReactNode
}

/** Stays at the bottom while the page scrolls: `<ScreenContainer foot={<FootBar>…</FootBar>}>`. */
export function FootBar({ style, children }: FootBarProps) {
  const paddingBottom = 12 + useFootInset(DISC_RISE)
  return <View style={[styles.bar, style, { paddingBottom }]}>{children}</View>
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
