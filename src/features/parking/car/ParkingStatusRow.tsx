import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { useScreenWidth } from '@/core/screen'
import type { ParkingInfo } from '@/features/parking/rules/parkingInfo'
import { AppText } from '@/ui/display/AppText'
import { Icon } from '@/ui/display/Icon'
import type { IconName } from '@/ui/display/iconPaths'
import { centredText, colors } from '@/ui/theme'

type ParkingDetailItemProps = { title: string; icon: IconName; value: string; color?: string }

/** Shown if there is no car, or a value is unknown. */
const NOTHING = '-'

const greyIfNothing = (value: string) => (value === NOTHING ? colors.quiet : undefined)

function chooseFreeColor(info: ParkingInfo) {
  if (info.notAvailableForRedeem) return colors.quiet
  return info.isBonusRedeemded || info.hasUploadedReceipt ? colors.goldText : undefined
}

function chooseAmountColor(info: ParkingInfo) {
  if (info.amount === NOTHING) return colors.quiet
  return info.paymentAlreadySettled ? colors.success : colors.owed
}

export function ParkingStatusRow({ info }: { info: ParkingInfo | null }) {
  const driveIn = info?.driveIn ?? NOTHING
  const parkingTime = info?.parkingTime ?? NOTHING
  const amount = info?.amount ?? NOTHING
  const columns: ParkingDetailItemProps[] = [
    {
      title: i18n.t('txt_parking_drivein'),
      icon: 'clock',
      value: driveIn,
      color: greyIfNothing(driveIn),
    },
    {
      title: i18n.t('txt_parking_time'),
      icon: 'hourglass',
      value: parkingTime,
      color: greyIfNothing(parkingTime),
    },
    {
      title: i18n.t('txt_parking_free'),
      icon: 'ticket',
      value: info?.freeParkingRedeemed ?? NOTHING,
      color: info ? chooseFreeColor(info) : colors.quiet,
    },
    {
      title: i18n.t('txt_parking_amount'),
      icon: 'dollar',
      value: amount === NOTHING ? NOTHING : i18n.t('txt_parking_amount_value', { amount }),
      color: info ? chooseAmountColor(info) : colors.quiet,
    },
  ]
  return (
    <View style={styles.row}>
      {columns.map((column, index) => (
        <Fragment key={column.icon}>
          {index > 0 && <View style={styles.divider} />}
          <ParkingDetailItem {...column} />
        </Fragment>
      ))}
    </View>
  )
}

function ParkingDetailItem({ title, icon, value, color }: ParkingDetailItemProps) {
  // Small phones have no room for the icons, as their titles take up to three lines.
  const hasIcon = useScreenWidth() >= 360
  return (
    <View style={styles.item} accessible aria-label={`${title} ${value}`}>
      <View style={styles.title}>
        <AppText look="caption" style={styles.titleText}>
          {title}
        </AppText>
      </View>
      {hasIcon && <Icon name={icon} size={22} color={color ?? colors.text} />}
      <AppText look="groupLabel" style={[styles.value, color !== undefined && { color }]}>
        {value}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: 14, backgroundColor: colors.surface },
  divider: { width: 1, backgroundColor: colors.line },
  item: { flex: 1, alignItems: 'center', gap: 6, paddingHorizontal: 4 },
  // All titles have the height of the highest, so that the icons are in one row.
  title: { flexGrow: 1, minHeight: 34, justifyContent: 'center' },
  titleText: centredText,
  value: { fontSize: 20, lineHeight: 26 },
})
