import { StyleSheet, View, type ColorValue, type StyleProp, type TextStyle } from 'react-native'
import { colors } from '@/ui/theme'
import { AppText } from './AppText'
import { Icon } from './Icon'
import type { TextLook } from './textLook'

type LocationTagProps = {
  title?: string
  titleLook?: TextLook
  titleStyle?: StyleProp<TextStyle>
  /** Shows that a tap leads to the place. */
  showArrow?: boolean
  customBackgroundColor?: ColorValue
}

/** A place among the texts of a page. Over a picture, use a TagLabel. */
export function LocationTag({
  title = '',
  titleLook = 'note',
  titleStyle,
  showArrow = true,
  customBackgroundColor = colors.bronze,
}: LocationTagProps) {
  return (
    <View style={[styles.tag, { backgroundColor: customBackgroundColor }]}>
      <Icon name="place" size={14} color={colors.surface} lineWidth={1.7} />
      <AppText look={titleLook} style={[styles.title, titleStyle]}>
        {title}
      </AppText>
      {showArrow && <Icon name="chevronRight" size={12} color={colors.surface} lineWidth={1.8} />}
    </View>
  )
}

const styles = StyleSheet.create({
  tag: {
    minHeight: 26,
    margin: 4,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingVertical: 4,
    paddingLeft: 9,
    paddingRight: 12,
    borderRadius: 13,
  },
  title: { flexShrink: 1, color: colors.surface },
})
