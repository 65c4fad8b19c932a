import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { colors, radii } from '@/ui/theme'
import { AppText } from './AppText'
import { Icon } from './Icon'

/** Ink: sold out; red: full; brown: a place; gold: anything else. */
export type TagColor = 'ink' | 'brown' | 'red' | 'gold'

type TagLabelProps = {
  label: string
  color?: string
  visibleIconTag?: boolean
  maxWidth?: number
  fontSize?: number
  style?: StyleProp<ViewStyle>
}

/** Lies over the left edge of a picture. */
export function TagLabel({
  label,
  color,
  visibleIconTag = true,
  maxWidth,
  fontSize = 12,
  style,
}: TagLabelProps) {
  const { ground, words } = tagColors(color)
  return (
    <View style={[styles.tag, styles.overPicture, { backgroundColor: ground, maxWidth }, style]}>
      {visibleIconTag && <Icon name="place" size={14} color={words} lineWidth={1.7} />}
      <AppText
        look="note"
        numberOfLines={1}
        style={[
          styles.label,
          { color: words, fontSize },
          maxWidth ? { maxWidth: maxWidth - 24 } : null,
        ]}
      >
        {label}
      </AppText>
    </View>
  )
}

type DetailTagProps = { label: string; color?: string; style?: StyleProp<ViewStyle> }

/** The tag over the large picture of a detail page. */
export function DetailTag({ label, color, style }: DetailTagProps) {
  const { ground, words } = tagColors(color)
  return (
    <View style={[styles.tag, styles.detail, { backgroundColor: ground }, style]}>
      <AppText
        look="note"
        numberOfLines={1}
        ellipsizeMode="tail"
        style={[styles.label, { color: words }]}
      >
        {label}
      </AppText>
    </View>
  )
}

function tagColors(color: string | undefined) {
  const ground = grounds[color as TagColor] ?? colors.gold
  return { ground, words: ground === colors.gold ? colors.ink : colors.surface }
}

const grounds: Partial<Record<TagColor, string>> = {
  ink: colors.ink,
  brown: colors.bronze,
  red: colors.warning,
}

const styles = StyleSheet.create({
  tag: {
    minHeight: 22,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingLeft: 9,
    paddingRight: 11,
    borderTopRightRadius: radii.round,
    borderBottomRightRadius: radii.round,
  },
  overPicture: { position: 'absolute', top: 13 },
  detail: { position: 'absolute', top: 20, left: 0, minHeight: 21 },
  label: { flexShrink: 1, textAlign: 'center' },
})
