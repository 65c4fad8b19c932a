import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { innerFocusRing, Touchable } from '@/ui/display/Touchable'
import { colors } from '@/ui/theme'

export const OutstandingFeeBar = ({ amount, onPress }: { amount: number; onPress: () => void }) => (
  <Touchable onPress={onPress} style={[styles.bar, innerFocusRing]}>
    <View style={styles.fee}>
      <AppText look="body" style={styles.text}>
        {i18n.t('txt_autopay_outstanding_payment')}
      </AppText>
      <AppText look="itemHeading" style={styles.text}>{`$${amount}`}</AppText>
    </View>
    <AppText look="groupLabel" style={styles.text}>
      {i18n.t('txt_autopay_pay_now')}
    </AppText>
  </Touchable>
)

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 20,
    paddingVertical: 10,
    backgroundColor: colors.warning,
  },
  fee: { flex: 1 },
  text: { color: colors.surface },
})
