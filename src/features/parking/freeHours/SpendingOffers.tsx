import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { FreeHoursParams } from '@/features/parking/car/carInfo'
import { getReceiptUploadDate } from '@/features/receipts/receiptMemory/receiptMemory'
import { AppText } from '@/ui/display/AppText'
import { TextButton } from '@/ui/display/Button'
import { Card } from '@/ui/display/Card'
import { PlaceLine } from '@/ui/display/ListRow'
import { TryAgain } from '@/ui/display/TryAgain'
import { colors } from '@/ui/theme'

type SpendingOffersProps = Pick<
  FreeHoursParams,
  'carInfo' | 'redeemHoursList' | 'goToParkingOffersWebView'
> & {
  /** Given if loading has failed. */
  onRetry?: () => void
}

export function SpendingOffers({
  carInfo,
  redeemHoursList,
  goToParkingOffersWebView,
  onRetry,
}: SpendingOffersProps) {
  return (
    <>
      <View style={styles.head}>
        <AppText look="body" style={styles.day}>
          {`${getReceiptUploadDate()} ${i18n.t('txt_parking_offers')}`}
        </AppText>
        <PlaceLine text={carInfo.mallName} />
      </View>
      <Card style={styles.box}>
        <View style={[styles.row, styles.columnHeads]}>
          <AppText look="caption" style={styles.cell}>
            {i18n.t('txt_parking_spending_amount')}
          </AppText>
          <AppText look="caption" style={[styles.cell, styles.right]}>
            {i18n.t('txt_parking_redeem_hours')}
          </AppText>
        </View>
        {redeemHoursList?.map(({ giftId, carParkMinSpendingAmount, carParkRedeemHours }) => (
          <View key={giftId} style={styles.row}>
            <AppText look="rowTitle" style={styles.cell}>
              {i18n.t('txt_label_HKD')}
              {`${carParkMinSpendingAmount} ${i18n.t('txt_parking_redeem_hours_or_above')}`}
            </AppText>
            <View style={styles.hours}>
              <AppText look="groupLabel">{carParkRedeemHours}</AppText>
              <AppText look="rowTitle">{i18n.t('txt_point_exchange_quantity_title')}</AppText>
            </View>
          </View>
        ))}
        {onRetry && <TryAgain onRetry={onRetry} />}
        <AppText look="body" style={styles.note}>
          {i18n.t('txt_parking_redeem_hours_desc')}
        </AppText>
        <AppText look="body" weight="bold" style={styles.note}>
          {i18n.t('txt_parking_redeem_hours_desc2')}
        </AppText>
        <TextButton
          label={i18n.t('txt_parking_more')}
          onPress={goToParkingOffersWebView}
          style={styles.more}
        />
      </Card>
    </>
  )
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 16,
    rowGap: 4,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  day: { color: colors.ink },
  box: { marginHorizontal: 16, paddingHorizontal: 16, paddingVertical: 8 },
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  columnHeads: { minHeight: 36 },
  cell: { flex: 1 },
  right: { textAlign: 'right' },
  hours: { flexDirection: 'row', gap: 4 },
  note: { marginTop: 12 },
  more: { alignSelf: 'flex-start' },
})
