import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { colors } from '@/ui/theme'

type PointValuePanelProps = {
  caption: string
  value: number | string
  unit: string
  style?: StyleProp<ViewStyle>
  captionStyle?: StyleProp<TextStyle>
  valueContainer?: StyleProp<ViewStyle>
  valueStyle?: StyleProp<TextStyle>
  unitStyle?: StyleProp<TextStyle>
  /** The colour of all three texts. */
  textColor?: string
}

export function PointValuePanel({
  caption,
  value,
  unit,
  textColor,
  ...parts
}: PointValuePanelProps) {
  const colour = textColor !== undefined && { color: textColor }
  return (
    <View style={[styles.row, parts.style]}>
      <AppText look="note" style={[styles.caption, colour, parts.captionStyle]}>
        {caption}
      </AppText>
      <View style={[styles.value, parts.valueContainer]}>
        <AppText look="itemHeading" style={[colour, parts.valueStyle]}>
          {value}
        </AppText>
        <AppText look="body" style={[colour, parts.unitStyle]}>
          {unit}
        </AppText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { minHeight: 40, flexDirection: 'row', alignItems: 'center', gap: 12 },
  caption: { flex: 1, fontSize: 15, lineHeight: 20, color: colors.quiet },
  value: { flexDirection: 'row', alignItems: 'baseline', gap: 4 },
})
