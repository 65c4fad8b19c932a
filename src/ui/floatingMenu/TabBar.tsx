import { Image, Pressable, StyleSheet, View, type ImageSourcePropType } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { useBottomInset } from '@/ui/display/insets'
import { innerFocusRing, Touchable } from '@/ui/display/Touchable'
import { toTabBarHeight } from '@/ui/display/useFootInset'
import { commonImages } from '@/ui/images'
import { colors, footShadow } from '@/ui/theme'
import { MemberMenu } from './MemberMenu'

type BarTab = {
  key: string
  label: string
  icon: ImageSourcePropType
  isFocused: boolean
  onPress: () => void
}

type TabBarProps = {
  tabs: BarTab[]
  /** The name of the page above the bar. A change closes the menu, as it would cover the new page. */
  pageKey?: string
  /** Called for a tap beside the menu's buttons. */
  onPressMenuPlace?: () => void
}

/** Three tabs, and a bulge in the bar around the member menu in the fourth place. */
export function TabBar({ tabs, pageKey, onPressMenuPlace }: TabBarProps) {
  const height = toTabBarHeight(useBottomInset())
  // The disc, its picture and its shadow are placed relative to the bar's upper edge, at `height`.
  return (
    <View style={styles.place} pointerEvents="box-none">
      <View style={[styles.bubbleShadow, { bottom: height - 51 }]} />
      <View style={[styles.bar, { height }]} role="tablist">
        <Image
          source={commonImages.IMG_EXPAND_BACKGROUND_BUBBLE}
          style={[styles.bubble, { bottom: height - 97 }]}
        />
        {tabs.map(({ key, label, icon, isFocused, onPress }) => (
          <Touchable
            key={key}
            role="tab"
            aria-selected={isFocused}
            onPress={onPress}
            style={styles.tab}
          >
            <Image source={icon} style={styles.icon} />
            <AppText
              look="tabLabel"
              weight={isFocused ? 'bold' : 'regular'}
              style={isFocused && styles.focusedLabel}
            >
              {label}
            </AppText>
          </Touchable>
        ))}
        <View style={styles.besideTabs} />
      </View>
      <Pressable
        aria-hidden
        tabIndex={-1}
        onPress={onPressMenuPlace}
        style={[styles.menuPlace, { height }]}
      />
      <MemberMenu key={pageKey} style={{ right: 15.5, bottom: height - 43 }} />
    </View>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  bar: {
    flexDirection: 'row',
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: colors.surface,
    boxShadow: footShadow,
  },
  tab: {
    ...innerFocusRing,
    flex: 1,
    // In browsers too, a tab is at least as wide as its text.
    minWidth: 'auto',
    height: 65,
    alignItems: 'center',
    paddingTop: 10,
    gap: 1,
    borderRadius: 24,
  },
  icon: { width: 30, height: 30 },
  focusedLabel: { color: colors.brown },
  // If the page is zoomed to 200%, the disc needs more than a quarter of the width.
  besideTabs: { width: '25%', minWidth: 83 },
  menuPlace: { position: 'absolute', right: 0, bottom: 0, width: '25%', minWidth: 83 },
  // A disc behind the bar's bulge, with the same curve; only its shadow is visible.
  bubbleShadow: {
    position: 'absolute',
    right: 8,
    width: 82,
    height: 82,
    borderRadius: 41,
    boxShadow: footShadow,
    pointerEvents: 'none',
  },
  bubble: { position: 'absolute', right: 0, width: 98, height: 135, pointerEvents: 'none' },
})
