import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker'
import { useState } from 'react'
import { Platform } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { getFormattedDate } from '@/core/values/dates'
import { Touchable } from '@/ui/display/Touchable'
import { Sheet } from '@/ui/overlays/Sheet'
import { colors, radii } from '@/ui/theme'
import { DateFace } from './DateFace'
import { FormFoot } from './FormFoot'

export type DateFieldProps = {
  /** What screen readers say. */
  label: string
  value: Date
  onChange: (date: Date) => void
  minimumDate: Date
  maximumDate: Date
  /** The language of the months, as "zh-HK". */
  locale: string
}

/** A field that opens the phone's own date picker. */
export function DateField({ label, locale, ...choice }: DateFieldProps) {
  const { value, onChange, minimumDate, maximumDate } = choice
  const [isOpen, setIsOpen] = useState(false)
  const [draft, setDraft] = useState(value)

  function open() {
    if (Platform.OS === 'android') {
      const onValueChange = (_: unknown, date: Date) => onChange(date)
      return DateTimePickerAndroid.open({ value, minimumDate, maximumDate, onValueChange })
    }
    setDraft(value)
    setIsOpen(true)
  }

  function confirm() {
    setIsOpen(false)
    onChange(draft)
  }

  return (
    <>
      <Touchable
        label={`${label}, ${getFormattedDate(value)}`}
        onPress={open}
        style={{ borderRadius: radii.field }}
      >
        <DateFace date={value} isInUse={isOpen} />
      </Touchable>
      <Sheet isOpen={isOpen} onClose={() => setIsOpen(false)} title={i18n.t('txt_pick_a_date')}>
        <DateTimePicker
          value={draft}
          minimumDate={minimumDate}
          maximumDate={maximumDate}
          mode="date"
          display="spinner"
          locale={locale}
          textColor={colors.ink}
          onValueChange={(_, date) => setDraft(date)}
        />
        <FormFoot onCancel={() => setIsOpen(false)} onConfirm={confirm} />
      </Sheet>
    </>
  )
}
