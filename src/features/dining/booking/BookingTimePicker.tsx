import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { getDateLabel } from '@/core/values/dates'
import { AppText } from '@/ui/display/AppText'
import { ActionSheetPicker } from '@/ui/fields/ActionSheetPicker'
import { ruled } from '../forms/FormRow'

type BookingTimePickerProps = {
  /** "HH:mm", as the chosen one. */
  slots: readonly string[]
  reservationTime: string
  onReservationTimeChanged: (time: string) => void
}

const toLabel = (slot: string) => getDateLabel(`2000/01/01 ${slot}`, 'hh:mm A')

export function BookingTimePicker({
  slots,
  reservationTime,
  onReservationTimeChanged,
}: BookingTimePickerProps) {
  const hasSlots = slots.length > 0
  return (
    <View style={styles.picker}>
      <ActionSheetPicker
        prompt={i18n.t('txt_myrecord_field_label_1')}
        icon="clock"
        selectedValue={reservationTime}
        onValueChange={onReservationTimeChanged}
        placeHolder={i18n.t('txt_dining_book_table_no_available_time_slot')}
        enabled={hasSlots}
      >
        {slots.map(slot => (
          <ActionSheetPicker.Item key={slot} label={toLabel(slot)} value={slot} />
        ))}
      </ActionSheetPicker>
      <AppText look="note">{i18n.t('txt_dining_book_table_remark_text')}</AppText>
    </View>
  )
}

const styles = StyleSheet.create({ picker: { ...ruled, gap: 8 } })
