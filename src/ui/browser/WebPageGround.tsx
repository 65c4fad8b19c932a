import { useContext } from 'react'
import { Platform, StyleSheet, View, type ViewProps } from 'react-native'
import { useBottomInset } from '@/ui/display/insets'
import { FootCover, toTabBarHeight } from '@/ui/display/useFootInset'
import { useKeyboardHeight } from '@/ui/display/useKeyboardHeight'
import { colors } from '@/ui/theme'

/** Takes back the screen's room for the keyboard, as an iPhone's web view makes such room itself. */
export function WebPageGround({ style, ...rest }: ViewProps) {
  const bar = useBottomInset()
  const cover = useContext(FootCover) === 'tabBar' ? toTabBarHeight(bar) : bar
  const behindKeyboard = Math.max(0, useKeyboardHeight() - cover)
  const marginBottom = Platform.OS === 'ios' ? -behindKeyboard : 0
  return <View {...rest} style={[styles.ground, style, { marginBottom }]} />
}

const styles = StyleSheet.create({ ground: { flex: 1, backgroundColor: colors.surface } })
