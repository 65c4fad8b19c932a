import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { colors } from '@/ui/theme'
import type { PickupOrderDetail } from '../../partner/partnerReplies'

const toMoney = (sign: string, amount: string) => amount && sign + amount

export function OrderedMeals({ order }: { order: PickupOrderDetail }) {
  const { productDetails, orderBeforeDiscount, orderDiscount, orderTotal } = order
  return (
    <View style={styles.block}>
      {productDetails.map((meal, index) => (
        <View key={index} style={[styles.line, styles.meal]}>
          <AppText look="body" style={styles.quantity}>{`${meal.productQuantity}x`}</AppText>
          <View style={styles.name}>
            <AppText look="rowTitle">{meal.productName}</AppText>
            <AppText look="caption">{toMoney('$', meal.productUnitPrice)}</AppText>
          </View>
          <AppText look="rowTitle">{toMoney('$', meal.productSubTotal)}</AppText>
        </View>
      ))}
      <View style={styles.sums}>
        <Sum
          label={i18n.t('txt_order_original_price')}
          amount={toMoney('$', orderBeforeDiscount)}
        />
        <Sum label={i18n.t('txt_order_discount')} amount={toMoney('-$', orderDiscount)} />
        <View style={styles.line}>
          <AppText look="groupLabel" style={styles.name}>
            {i18n.t('txt_order_total_price')}
          </AppText>
          <AppText look="itemHeading">{toMoney('HK$', orderTotal)}</AppText>
        </View>
      </View>
    </View>
  )
}

const Sum = ({ label, amount }: { label: string; amount: string }) => (
  <View style={styles.line}>
    <AppText look="body" style={styles.name}>
      {label}
    </AppText>
    <AppText look="body">{amount}</AppText>
  </View>
)

const styles = StyleSheet.create({
  block: { paddingHorizontal: 16 },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: 12 },
  meal: { paddingVertical: 14, borderBottomWidth: 1, borderBottomColor: colors.line },
  quantity: { minWidth: 24 },
  name: { flex: 1 },
  sums: { gap: 8, paddingTop: 16 },
})
