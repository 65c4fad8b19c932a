import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { centredText, colors } from '@/ui/theme'
import type { PickupOrderDetail } from '../../partner/partnerReplies'

export const OrderStatus = ({ order }: { order: PickupOrderDetail }) => (
  <View style={styles.block}>
    <AppText look="caption">{i18n.t('txt_order_status')}</AppText>
    <AppText look="button" style={[centredText, styles.status]}>
      {order.orderStatus}
    </AppText>
    <View style={styles.rule} />
    <AppText look="caption">{i18n.t('txt_order_deliveryTime')}</AppText>
    <AppText look="rowTitle" style={centredText}>
      {order.deliveryInfo}
    </AppText>
    <View style={styles.rule} />
    <AppText look="caption">{i18n.t('txt_order_no')}</AppText>
    <AppText look="screenHeading">{order.orderNo}</AppText>
  </View>
)

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 4, padding: 24, backgroundColor: colors.ground },
  status: { color: colors.goldText },
  rule: { width: 44, height: 1, marginVertical: 10, backgroundColor: colors.gold },
})
