import { useId } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { Defs, LinearGradient, Path, Rect, Stop, Svg } from '@/ui/display/svg'
import { colors, radii } from '@/ui/theme'

export function PointBalanceCard({ balance }: { balance: number }) {
  return (
    <View style={styles.card}>
      <Daylight />
      <View style={styles.frame}>
        <AppText look="caption" role="heading" style={styles.caption}>
          {i18n.t('txt_point_balance')}
        </AppText>
      </View>
      <AppText look="figure">{balance}</AppText>
      <AppText look="rowTitle" style={styles.unit}>
        {i18n.t('txt_points')}
      </AppText>
    </View>
  )
}

function Daylight() {
  // Browsers look up the gradient's id in the whole page, where a hidden screen may have the same one.
  const id = useId()
  return (
    <View style={styles.daylight} aria-hidden>
      <Svg width="100%" height="100%" viewBox="0 0 390 196" preserveAspectRatio="none">
        <Defs>
          <LinearGradient id={`${id}wall`} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor="#EADBC2" />
            <Stop offset="1" stopColor={colors.ground} />
          </LinearGradient>
          <LinearGradient id={`${id}beam`} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={colors.surface} stopOpacity="0.42" />
            <Stop offset="1" stopColor={colors.surface} stopOpacity="0.1" />
          </LinearGradient>
        </Defs>
        <Rect width="390" height="196" fill={`url(#${id}wall)`} />
        <Path d="M8 0h73l92 196h-73zM111 0h39l92 196h-39z" fill={`url(#${id}beam)`} />
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', paddingTop: 39, paddingBottom: 40 },
  daylight: { position: 'absolute', inset: 0 },
  frame: {
    marginBottom: 10,
    paddingHorizontal: 14,
    paddingVertical: 5,
    borderWidth: 1,
    borderColor: colors.gold,
    borderRadius: radii.field,
  },
  caption: { letterSpacing: 1.2, color: colors.text },
  unit: { color: colors.brown },
})
