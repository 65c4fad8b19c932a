import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { SpendingTransaction } from '@/core/member/memberReplies'
import { AppText } from '@/ui/display/AppText'
import {
  ProcessingStatusLabel,
  RejectedStatusLabel,
  SuccessStatusLabel,
} from '@/ui/display/StatusLabel'
import { colors } from '@/ui/theme'

type ItemProps = { item: SpendingTransaction }

const badges = {
  W: { Badge: ProcessingStatusLabel, label: 'txt_processing' },
  R: { Badge: RejectedStatusLabel, label: 'txt_rejected' },
  A: { Badge: SuccessStatusLabel, label: 'txt_successful' },
} as const

export function ParkingReceiptStatusItem({ item }: ItemProps) {
  const { status, amount, earnedPoints, rejectReasonName, claimedFreeParking, receiptList } = item
  if (!(status in badges)) return null
  const { Badge, label } = badges[status]
  const isApproved = status === 'A'
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <AppText look="groupLabel">{receiptList[0]?.shopName}</AppText>
        <AppText look="body">
          {`${i18n.t('txt_amount_hk')} `}
          <AppText look="body" style={isApproved && styles.approved}>{`HK$${amount}`}</AppText>
        </AppText>
        {status === 'R' && Boolean(rejectReasonName) && (
          <AppText look="body" style={styles.reason}>
            {rejectReasonName}
          </AppText>
        )}
        {isApproved && Number.parseInt(String(earnedPoints), 10) > 0 && (
          <AppText look="body" weight="bold" style={styles.points}>
            {i18n.t('txt_receipt_status_earn_point', { earnedPoints })}
          </AppText>
        )}
      </View>
      <View style={styles.status}>
        <Badge label={i18n.t(label).toUpperCase()} />
        {isApproved && claimedFreeParking && (
          <AppText look="caption" style={styles.used}>
            {i18n.t('txt_parking_service_redeemed').toUpperCase()}
          </AppText>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { minHeight: 96, flexDirection: 'row', gap: 12, paddingVertical: 16, paddingLeft: 16 },
  texts: { flex: 1, gap: 4 },
  approved: { color: colors.goldText },
  reason: { color: colors.error },
  points: { color: colors.success },
  status: { alignItems: 'center', gap: 6 },
  used: { color: colors.success },
})
