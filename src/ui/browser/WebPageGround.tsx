import { useContext } from 'react'
import { Platform, StyleSheet, View, type ViewProps } from 'react-native'
import { useBottomInset } from '@/ui/display/insets'
import { FootCover, toTabBarHeight } from '@/ui/display/useFootInset'
import { useKeyboardHeight } from '@/ui/display/useKeyboardHeight'
import { colors } from '@/ui/theme'

/**
 * Lies under a web page. An iPhone's web view makes room for the keyboard itself, so this takes back the room
 * that the screen has made.
 */
export function WebPageGround({ style, ...rest }: ViewProps) {
  const bar = useBottomInset()
  const cover = useContext(FootCover) === 'tabBar' ? toTabBarHeight(bar) : bar
  const behindKeyboard = Math.max(0, useKeyboardHeight() - cover)
  const marginBottom = Platform.OS === 'ios' ? -behindKeyboard : 0
  return <View {...rest} style={[styles.ground, style, { marginBottom }]} />
}

const styles = StyleSheet.create({ ground: { flex: 1, backgroundColor: colors.surface } })
