import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { colors } from '@/ui/theme'

/** What the member can spend, in the largest figure of the app. */
export function PointsBalanceCard({ balance = 0 }: { balance?: number }) {
  return (
    <View>
      <View style={styles.head}>
        <View style={styles.line} />
        <AppText look="body" role="heading" style={styles.title}>
          {i18n.t('txt_point_balance')}
        </AppText>
        <View style={styles.line} />
      </View>
      <View style={styles.balance}>
        <AppText look="figure">{balance}</AppText>
        <AppText look="rowTitle" style={styles.unit}>
          {i18n.t('txt_pts')}
        </AppText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  line: { flex: 1, height: 1, backgroundColor: colors.gold },
  title: { letterSpacing: 0.9 },
  balance: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'center',
    gap: 8,
    marginTop: 6,
  },
  unit: { color: colors.brown },
})
