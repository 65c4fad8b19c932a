import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { Touchable } from '@/ui/display/Touchable'
import { colors, radii } from '@/ui/theme'

const arrow = require('@/assets/images/arrow_points_balance.png') as ImageSourcePropType

type PointsBalanceCardProps = { balance?: number; onPress: () => void }

export function PointsBalanceCard({ balance = 0, onPress }: PointsBalanceCardProps) {
  return (
    <View>
      <View style={styles.head}>
        <View style={styles.line} />
        <AppText look="body" role="heading" style={styles.title}>
          {i18n.t('txt_point_balance')}
        </AppText>
        <View style={styles.line} />
      </View>
      <Touchable
        label={`${i18n.t('txt_point_balance')} ${balance}`}
        onPress={onPress}
        style={styles.balance}
      >
        <AppText look="figure">{balance}</AppText>
        <AppText look="rowTitle" style={styles.unit}>
          {i18n.t('txt_pts')}
        </AppText>
        <Image source={arrow} style={styles.arrow} />
      </Touchable>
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
    borderRadius: radii.field,
  },
  unit: { color: colors.brown },
  arrow: { position: 'absolute', right: 0, top: 16 },
})
