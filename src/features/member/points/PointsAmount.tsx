import { StyleSheet } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { colors } from '@/ui/theme'

type PointsAmountProps = {
  amount: number | string
  /** For the number and its unit, which have different colours by default. */
  color?: string
}

export function PointsAmount({ amount, color }: PointsAmountProps) {
  return (
    <AppText look="body" style={color && { color }}>
      <AppText look="groupLabel" style={[styles.figures, { color: color ?? colors.ink }]}>
        {amount}
      </AppText>
      {` ${i18n.t('txt_pts')}`}
    </AppText>
  )
}

const styles = StyleSheet.create({ figures: { fontSize: 20, lineHeight: 26 } })
