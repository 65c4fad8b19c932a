import dayjs from 'dayjs'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import type { Records } from '@/core/database/records'
import { i18n } from '@/core/language/i18n'
import { getDateLabel } from '@/core/values/dates'
import { AppText } from '@/ui/display/AppText'
import { colors, radii } from '@/ui/theme'

/** The time of the booking. The phone is expected to be in the restaurant's time zone. */
export const getBookingTime = ({
  revDate,
  revTime,
}: Pick<Records['DiningBookingReservation'], 'revDate' | 'revTime'>) =>
  dayjs(`${revDate} ${revTime}:00`)

type BookingDayProps = {
  booking: Records['DiningBookingReservation']
  isCancelled: boolean
  style?: StyleProp<ViewStyle>
}

/** A calendar sheet with the day of the booking, grey if it was cancelled. */
export function BookingDay({ booking, isCancelled, style }: BookingDayProps) {
  const { revDate } = booking
  return (
    <View style={[styles.column, style]}>
      <AppText look="caption" style={{ color: isCancelled ? '#000000' : colors.text }}>
        {i18n.t('txt_dining_booking_date')}
      </AppText>
      <View style={[styles.leaf, isCancelled && styles.greyLeaf]}>
        <View style={[styles.top, isCancelled && styles.greyTop]}>
          <AppText look="caption" weight="bold" style={styles.month}>
            {getDateLabel(revDate, 'MMM YYYY').toUpperCase()}
          </AppText>
        </View>
        <AppText look="itemHeading" style={[styles.day, isCancelled && styles.greyDay]}>
          {getDateLabel(revDate, 'DD')}
        </AppText>
      </View>
      <AppText look="caption" style={styles.time}>
        {getDateLabel(getBookingTime(booking), 'ddd, hh:mmA')}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  column: { width: 96, alignItems: 'center', gap: 8 },
  leaf: {
    alignSelf: 'stretch',
    alignItems: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radii.field,
    backgroundColor: colors.surface,
  },
  greyLeaf: { backgroundColor: '#E9E5DF' },
  top: { alignSelf: 'stretch', paddingVertical: 4, backgroundColor: colors.brown },
  greyTop: { backgroundColor: '#757069' },
  month: { textAlign: 'center', letterSpacing: 0.5, color: colors.surface },
  day: { marginVertical: 6 },
  greyDay: { color: colors.text },
  time: { textAlign: 'center', color: colors.text },
})
