import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { Icon } from '@/ui/display/Icon'
import type { IconName } from '@/ui/display/iconPaths'
import { Path, Svg } from '@/ui/display/svg'
import { colors, evenLines, radii } from '@/ui/theme'

type ParkingInfoCardProps = {
  carPlate: string
  mallName?: string
  amount: number | string
  parkingTime: string
  driveInDateTime: string
}

export function ParkingInfoCard({
  carPlate,
  mallName,
  amount,
  parkingTime,
  driveInDateTime,
}: ParkingInfoCardProps) {
  return (
    <View style={styles.band}>
      <View>
        <View style={styles.plate}>
          <AppText look="button" numberOfLines={1} style={styles.plateText}>
            {carPlate}
          </AppText>
        </View>
        {Boolean(mallName) && (
          <View style={styles.mall}>
            <Signpost />
            <AppText look="note" numberOfLines={1} style={styles.mallName}>
              {mallName}
            </AppText>
          </View>
        )}
      </View>
      <View style={styles.times}>
        <Time icon="clock" label={i18n.t('txt_parking_drivein')} text={driveInDateTime} />
        <Time icon="hourglass" label={i18n.t('txt_parking_time')} text={parkingTime} />
      </View>
      <AppText look="screenHeading" style={styles.amount}>
        {i18n.t('txt_parking_amount_value', { amount })}
      </AppText>
    </View>
  )
}

/** A line from the mall's name to the times of the stay. */
const Signpost = () => (
  <View style={styles.signpost} aria-hidden>
    <Svg width="100%" height="100%" viewBox="0 0 110 22" preserveAspectRatio="none">
      <Path
        d="M4 0h93.5a3 3 0 0 1 2.3 1l9.2 9a1.5 1.5 0 0 1 0 2l-9.2 9a3 3 0 0 1-2.3 1H4a4 4 0 0 1-4-4V4a4 4 0 0 1 4-4"
        fill={colors.ink}
      />
    </Svg>
  </View>
)

function Time({ icon, label, text }: { icon: IconName; label: string; text: string }) {
  return (
    <View style={styles.time}>
      <Icon name={icon} size={16} color={colors.ink} lineWidth={1.6} />
      <AppText look="body" aria-label={`${label} ${text}`} style={styles.timeText}>
        {text}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  band: {
    minHeight: 88,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 16,
    paddingVertical: 12,
    backgroundColor: '#EFE9DF',
  },
  plate: {
    minWidth: 110,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderWidth: 2,
    borderColor: colors.ink,
    borderRadius: radii.tickBox,
    backgroundColor: colors.surface,
  },
  plateText: { fontSize: 20, lineHeight: 24, letterSpacing: 1, color: colors.ink },
  mall: { height: 22, justifyContent: 'center', marginTop: 4, paddingLeft: 8, paddingRight: 18 },
  signpost: { position: 'absolute', inset: 0 },
  mallName: { color: colors.surface },
  times: { flex: 1, gap: 6 },
  time: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  timeText: { ...evenLines, flexShrink: 1, color: colors.ink },
  amount: { color: colors.owed },
})
