import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { Daylight } from '@/ui/display/Daylight'
import { Icon } from '@/ui/display/Icon'
import type { IconName } from '@/ui/display/iconPaths'
import { PlaceLine } from '@/ui/display/ListRow'
import { colors, radii } from '@/ui/theme'

type ParkingInfoCardProps = {
  carPlate: string
  mallName?: string
  amount: number | string
  parkingTime: string
  driveInDateTime: string
}

/** A parked car and what it owes, as the pages have it that take the fee. */
export function ParkingInfoCard({
  carPlate,
  mallName,
  amount,
  parkingTime,
  driveInDateTime,
}: ParkingInfoCardProps) {
  return (
    <View style={styles.band}>
      <Daylight />
      <View style={styles.car}>
        <View style={styles.plate}>
          <AppText look="groupLabel">{carPlate}</AppText>
        </View>
        <PlaceLine text={mallName} />
      </View>
      <View style={styles.times}>
        <Time icon="clock" label={i18n.t('txt_parking_drivein')} text={driveInDateTime} />
        <Time icon="hourglass" label={i18n.t('txt_parking_time')} text={parkingTime} />
      </View>
      <AppText look="screenHeading">{i18n.t('txt_parking_amount_value', { amount })}</AppText>
    </View>
  )
}

function Time({ icon, label, text }: { icon: IconName; label: string; text: string }) {
  return (
    <View style={styles.time}>
      <Icon name={icon} size={16} color={colors.quiet} lineWidth={1.6} />
      <AppText look="caption" aria-label={`${label} ${text}`} style={styles.timeText}>
        {text}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  band: {
    minHeight: 92,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 20,
    paddingVertical: 16,
    backgroundColor: colors.tint,
  },
  // The longest plate keeps to one line on the narrowest phones.
  car: { flex: 1, minWidth: 104, alignItems: 'flex-start', gap: 6 },
  plate: {
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderWidth: 1.5,
    borderColor: colors.ink,
    borderRadius: radii.tickBox,
    backgroundColor: colors.surface,
  },
  times: { flexShrink: 1, gap: 8 },
  time: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  timeText: { flexShrink: 1 },
})
